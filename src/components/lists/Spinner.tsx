import type { ComponentProps } from 'react';
import { ActivityIndicator } from 'react-native';

import { usePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';

/** Something is on its way, for eye and ear. */
export function Spinner(props: ComponentProps<typeof ActivityIndicator>) {
  const translate = useText();
  const { accent } = usePalette();
  return <ActivityIndicator color={accent} aria-label={translate('Loading')} {...props} />;
}
