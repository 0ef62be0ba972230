import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import type { TextKey } from '#/i18n/types';
import { SignInPicture } from '#/images/Illustrations';
import { signInFirst } from '#/utils/signInFirst';
import { Header } from './Header';
import { Screen } from './Screen';

interface Props {
  tx: TextKey;
  /** What the screen shows after the sign-in, such as "your activity". */
  what: string;
  /**
   * Tells the sign-in which screen to open afterwards; see `afterSignIn`. Without it, a screen outside the
   * tabs opens again itself.
   */
  marker?: string;
  /** Shows an arrow back, for screens outside the tabs. */
  back?: boolean;
  /** For the mini market, whose tabs have light headers. */
  market?: boolean;
}

/** What a guest sees in place of a screen: what the screen is for, and the button to sign in. */
export function SignInGate({ tx, what, marker, back = false, market = false }: Props) {
  const router = useRouter();
  return (
    <Screen
      tone={market ? 'market' : 'app'}
      header={
        <Header tx={tx} band={back || market ? 'none' : 'gradient'} back={back && undefined} />
      }
    >
      <View style={styles.content}>
        <SignInPicture width={280} height={228} />
        <Text color={colors.inkSoft} center>
          {'Log in or sign up an account to view\n'}
          <Text preset="strong">{what}</Text>
        </Text>
        <Button
          text="Log in / Sign up "
          onPress={() => {
            if (back && !marker) signInFirst();
            else router.open('SuperAppLoginScreen', marker ? { [marker]: 'from' } : undefined);
          }}
        />
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  content: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.xl },
});
