import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { Overlay } from '#/components/dialogs/Overlay';
import { EmailField } from '#/components/fields/TextField';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useCountdown } from '#/hooks/useCountdown';
import { useText } from '#/hooks/useText';
import { resetPasswordRequest, unsetSuccess } from '#/store/actions';
import { isValidEmailAddress } from '#/utils/email';

interface Props {
  open: boolean;
  onClose: () => void;
}

/** Asks for the address to which the instructions for a new password go. */
export function ResetDialog({ open, onClose }: Props) {
  const translate = useText();
  const dispatch = useAppDispatch();
  const sent = useAppSelector((state) => state.alert.success);
  const [email, setEmail] = useState('');
  const [invalid, setInvalid] = useState(false);
  const [left, startCountdown] = useCountdown();

  // The next mail can be requested after a minute, even if the dialog was closed in the meantime.
  const wait = useEffectEvent(() => {
    if (open && sent.status) startCountdown(60);
  });
  useEffect(() => wait(), [sent.status]);

  const send = () => {
    setInvalid(!isValidEmailAddress(email));
    if (isValidEmailAddress(email)) dispatch(resetPasswordRequest({ email }));
  };
  const close = () => {
    setEmail('');
    setInvalid(false);
    if (sent.status) dispatch(unsetSuccess());
    onClose();
  };

  return (
    <Overlay open={open} onBack={close}>
      <Card style={styles.box}>
        <Text tx="ForgotPassword" preset="heading" role="heading" center />
        <Text tx="ForgotPasswordRemark" center />
        <EmailField
          icon="mail"
          placeholder={translate('EmailAddress')}
          value={email}
          onChangeText={(text) => setEmail(text.trim())}
          error={invalid ? translate('InvalidEmailAddress') : undefined}
        />
        {sent.status && (
          <Text preset="small" color={colors.success} center>
            {sent.message}
          </Text>
        )}
        {left > 0 && <Text tx="Resend60" preset="small" center />}
        <View style={styles.buttons}>
          <Button tx="Send" small disabled={left > 0} onPress={send} style={styles.half} />
          <Button tx="Cancel" small preset="secondary" onPress={close} style={styles.half} />
        </View>
      </Card>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  box: { width: '80%', maxWidth: 400 },
  buttons: { flexDirection: 'row', gap: space.s },
  half: { flex: 1 },
});
