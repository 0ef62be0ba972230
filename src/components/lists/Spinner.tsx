import type { ComponentProps } from 'react';
import { ActivityIndicator, View } from 'react-native';

import { usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';

/** A spinner that a screen reader reads as "Loading". */
export function Spinner({ style, ...props }: ComponentProps<typeof ActivityIndicator>) {
  const translate = useText();
  const { accent } = usePalette();
  return (
    <View role="progressbar" aria-label={translate('Loading')} style={style}>
      <ActivityIndicator color={accent} aria-hidden {...props} />
    </View>
  );
}
