import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { TextField } from '#/components/fields/TextField';
import { space } from '#/components/theme';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useCountdown } from '#/hooks/useCountdown';
import { useText } from '#/hooks/useText';
import { requestTacRequest } from '#/store/actions';
import { typedCode } from '#/utils/typedCode';
import { ResendLink } from './ResendLink';

/**
 * Requests and holds the TAC that a change of the PIN needs. It is sent to the user's own number. To replace
 * a forgotten PIN, the service wants the session's token as well.
 */
export function useTac({ forgotten = false } = {}) {
  const dispatch = useAppDispatch();
  const token = useAppSelector((state) => state.auth.token?.accessToken);
  const msisdn = useAppSelector((state) => state.auth.login?.user.msisdn) ?? '';
  const [tac, setTac] = useState('');
  const [hash, setHash] = useState('');
  const [left, startCountdown] = useCountdown();

  /** Lets the user request another TAC at once, because this one never came or can no longer be used. */
  const expire = () => startCountdown(0);
  const request = () => {
    // A refused request starts the countdown, too: the service may have had too many.
    startCountdown(60);
    const tacData = { ...(forgotten && { access_token: token }), msisdn, reqType: 'SMS' };
    const payload = { type: 'REQUEST_SELFCARE_TAC', tacData };
    dispatch(requestTacRequest({ payload, onResponse: setHash, onLost: expire }));
  };
  return { msisdn, tac, setTac, hash, left, request, expire };
}

type Props = ReturnType<typeof useTac>;

export function TacRow({ msisdn, tac, setTac, left, request }: Props) {
  const translate = useText();
  return (
    <View style={styles.row}>
      <TextField
        title={translate('TAC', { msisdn })}
        placeholder={translate('TACInsert')}
        value={tac}
        onChangeText={(text) => setTac(typedCode(text, tac, 6))}
        inputMode="numeric"
        autoComplete="one-time-code"
      />
      <ResendLink left={left} tx="TACRequest" onPress={request} />
    </View>
  );
}

const styles = StyleSheet.create({ row: { gap: space.s } });
