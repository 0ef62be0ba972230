import type { ComponentProps } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';

/** Something is on its way, for eye and ear. */
export function Spinner({ style, ...props }: ComponentProps<typeof ActivityIndicator>) {
  const translate = useText();
  const { accent } = usePalette();
  return (
    <View role="progressbar" aria-label={translate('Loading')} style={style}>
      <ActivityIndicator color={accent} aria-hidden {...props} />
    </View>
  );
}
