import { StyleSheet, View } from 'react-native';

import { Button, IconButton } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import type { EmailStep, useEmailVerification } from './useEmailVerification';

const pleaseVerify = {
  title: 'Please Verify Your Email',
  text: 'To unlock the full potential of the \nKestrel App, Please verify your email.',
};

const texts: Record<EmailStep, { title: string; text: string; hint?: string }> = {
  ask: pleaseVerify,
  sent: { ...pleaseVerify, hint: 'A verification email has been sent to:' },
  notYet: {
    title: 'Email Not Yet Verified',
    text: 'Oops! you have not yet verified your email.\nPlease verify and click Continue to try again.',
    hint: 'Did not receive the email? Click below to resend.',
  },
};

interface Props {
  verification: ReturnType<typeof useEmailVerification>;
  /** False while the walk-through covers the home screen. */
  open: boolean;
}

export function EmailVerificationPrompt({ verification, open }: Props) {
  const { step, email, verify, sendAgain, goOn, close } = verification;
  if (!step) return null;
  const { title, text, hint } = texts[step];
  const failed = step === 'notYet';
  const onward = <Button key="on" preset="navy" text="Continue" onPress={() => void goOn()} />;
  const again = (
    <Button key="again" text="Send Again" preset="secondary" onPress={() => void sendAgain()} />
  );

  return (
    <Overlay open={open} onDismiss={close}>
      <View role="dialog" aria-label={title} style={styles.card}>
        <IconButton icon="close" label="Close" onPress={close} style={styles.close} />
        {failed ? (
          <IconDisc name="warning" size={104} color={colors.warning} ground={colors.warningSoft} />
        ) : (
          <IconDisc name="mail" size={104} />
        )}
        <Text preset="heading" center>
          {title}
        </Text>
        <Text color={colors.inkSoft} center>
          {text}
        </Text>
        {hint && (
          <Text preset="small" center>
            {hint}
          </Text>
        )}
        {step === 'sent' && (
          <Text preset="heading" center>
            {email}
          </Text>
        )}
        <View style={styles.buttons}>
          {step === 'ask' && (
            <Button preset="navy" text="Verify Now" onPress={() => void verify()} />
          )}
          {step === 'sent' && [onward, again]}
          {step === 'notYet' && [again, onward]}
        </View>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  card: {
    width: '86%',
    maxWidth: 400,
    alignItems: 'center',
    gap: space.m,
    padding: space.xl,
    borderRadius: radius.xl,
    backgroundColor: colors.surface,
  },
  close: { position: 'absolute', top: space.s, right: space.s },
  buttons: { alignSelf: 'stretch', gap: space.m, marginTop: space.s },
});
