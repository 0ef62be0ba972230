import { StyleSheet, View } from 'react-native';

import { Button, IconButton } from '#/components/Button';
import { Card } from '#/components/Card';
import { Overlay } from '#/components/dialogs/Overlay';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { SignInPicture } from '#/images/Illustrations';

interface Props {
  open: boolean;
  onClose: () => void;
  label: string;
  subLabel: string;
}

/** Welcomes a guest. Its buttons to sign in and to sign up lead nowhere yet. */
export function HomeWelcomeModal({ open, onClose, label, subLabel }: Props) {
  return (
    <Overlay open={open} onDismiss={onClose}>
      <View role="dialog" aria-label={label} style={styles.place}>
        <IconButton
          icon="close"
          color={colors.onNavy}
          label="Close"
          onPress={onClose}
          style={styles.close}
        />
        <Card style={styles.box}>
          <SignInPicture width={200} height={162} />
          <Text preset="title">{label}</Text>
          <Text color={colors.inkSoft}>{subLabel}</Text>
          <Button text="LOG IN" style={styles.wide} />
          <Text preset="label">OR</Text>
          <Button text="SIGN UP" preset="secondary" style={styles.wide} />
        </Card>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  place: { width: '85%', maxWidth: 400, gap: space.s },
  close: { alignSelf: 'flex-end', borderRadius: radius.pill, backgroundColor: colors.navy },
  box: { alignItems: 'center' },
  wide: { alignSelf: 'stretch' },
});
