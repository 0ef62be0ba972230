import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { Button } from '#/components/Button';
import { Row } from '#/components/Card';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { IconName } from '#/images/icons';
import { Overlay } from './Overlay';

interface Props {
  open: boolean;
  title: string;
  /** An action without `onPress` is shown, but disabled. */
  actions: { title: string; icon: IconName; onPress?: () => void }[];
  onClose: () => void;
}

/** Offers a few actions in a sheet at the bottom. */
export function ActionSheet({ open, title, actions, onClose }: Props) {
  const translate = useText();
  const { bottom } = useSafeAreaInsets();
  return (
    <Overlay open={open} onDismiss={onClose} place="bottom">
      <View
        role="dialog"
        aria-modal
        aria-label={title}
        style={[styles.sheet, { paddingBottom: bottom + space.l }]}
      >
        <Text preset="heading">{title}</Text>
        <View>
          {actions.map((action) => (
            <Row
              key={action.title}
              title={action.title}
              icon={action.icon}
              sign={false}
              disabled={!action.onPress}
              onPress={() => {
                onClose();
                action.onPress?.();
              }}
            />
          ))}
        </View>
        <Button text={translate('Cancel')} preset="secondary" onPress={onClose} />
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  sheet: {
    gap: space.m,
    padding: space.xl,
    borderTopLeftRadius: radius.xl,
    borderTopRightRadius: radius.xl,
    backgroundColor: colors.surface,
  },
});
