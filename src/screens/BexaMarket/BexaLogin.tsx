import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { PasswordField, TextField } from '#/components/fields/TextField';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { Logo } from '#/images/Brand';
import { bexaMarketLoginRequest } from '#/store/actions';
import type { DealerSignIn } from '#/store/bexaSession';
import { type DealerId, typeDealerId } from './dealerId';

/** What the dealer has typed, kept while the app runs. The password is never kept. */
const typed = { dealerId: { text: '', added: '' } as DealerId, keepSignedIn: false };

/** The sign-in of dealers and partners. The page closes by itself after the sign-in. */
export function BexaLogin() {
  const translate = useText();
  const router = useRouter();
  const dispatch = useAppDispatch();
  const { onSuccess } = useParams<{ onSuccess: (signedIn: true) => void }>();
  const isLoading = useAppSelector((state) => state.bexaMarketAuth.isLoading);
  const [dealerId, setDealerId] = useState(typed.dealerId);
  const [password, setPassword] = useState('');
  const [keepSignedIn, setKeepSignedIn] = useState(typed.keepSignedIn);
  useEffect(() => void Object.assign(typed, { dealerId, keepSignedIn }));

  const succeed = () => {
    onSuccess?.(true);
    router.back();
  };
  const isReady = !!dealerId.text && !!password && !isLoading;
  const signIn = () => {
    if (!isReady) return;
    const body = { dealerId: dealerId.text, password };
    const request: DealerSignIn = { keepSignedIn, body, onSuccess: succeed };
    dispatch(bexaMarketLoginRequest(request));
  };

  return (
    <Screen
      tone="bexa"
      header={<GoBackArrowBEXA title={translate('Login')} />}
      busy={isLoading}
      footer={
        <Button tx="Login" disabled={!isReady} onPress={signIn} captionStyle={styles.capitals} />
      }
    >
      <View style={styles.logo}>
        <Logo size={72} />
        <Text preset="display">BEXA</Text>
      </View>
      <TextField
        icon="person"
        title="MSISDN or Partner ID"
        value={dealerId.text}
        onChangeText={(text) => setDealerId((before) => typeDealerId(before, text))}
        autoCapitalize="none"
        autoCorrect={false}
        autoComplete="username"
      />
      <PasswordField
        tx="Password"
        icon="lock"
        value={password}
        onChangeText={setPassword}
        autoComplete="current-password"
        onSubmitEditing={signIn}
      />
      <CheckBox
        round
        label={translate('KeepMeSignedIn')}
        checked={keepSignedIn}
        onChange={setKeepSignedIn}
      >
        <Text tx="KeepMeSignedIn" />
      </CheckBox>
    </Screen>
  );
}

const styles = StyleSheet.create({
  logo: { alignItems: 'center' },
  capitals: { textTransform: 'uppercase' },
});
