import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useAnnounced } from '#/hooks/useAnnounced';
import { useText } from '#/hooks/useText';
import { Offline } from '#/images/Illustrations';
import { EmptyState } from './EmptyState';

interface Props {
  onRetry: () => void;
  /** What went wrong, in the service's words if it has answered. */
  text: string | undefined;
  /** Takes little room, for a field or a strip of a page that works otherwise. */
  small?: boolean;
}

/** Shown in place of content that could not be loaded. */
export function LoadFailed({ onRetry, text, small }: Props) {
  const translate = useText();
  const reason = text ?? translate('Error500');
  useAnnounced(reason);
  const retry = <Button tx="Retry" small preset="soft" onPress={onRetry} />;
  return small ? (
    <View style={styles.small} role="alert">
      <Text center>{reason}</Text>
      {retry}
    </View>
  ) : (
    <EmptyState picture={Offline} title={reason}>
      {retry}
    </EmptyState>
  );
}

const styles = StyleSheet.create({
  small: { alignItems: 'center', gap: space.m, padding: space.l },
});
