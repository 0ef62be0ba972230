import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { WatchPicture, ZunoLogo } from '#/images/ZunoPictures';

interface Params {
  /** The user is signed in, but may not use the programme (first field) or the e-wallet (second field). */
  nonTARVOUser: boolean;
  nonTARVOEwallet: boolean;
  /** Set when a guest wanted to open the e-wallet, not the programme. */
  EWallet: string;
}

/** Shown in place of the points programme, or of the e-wallet, to users who may not use it. */
export function GuestUser() {
  const router = useRouter();
  const { nonTARVOUser, nonTARVOEwallet, EWallet } = useParams<Params>();
  const from = EWallet ? 'Ewallet' : 'Zuno';
  const home = () => router.open('SuperMain');

  const ways =
    nonTARVOUser || nonTARVOEwallet ? (
      <Button text="Back to Home" onPress={home} />
    ) : (
      <>
        <Button tx="Login" onPress={() => router.open('SuperAppLoginScreen', { [from]: 'from' })} />
        <View style={styles.signUp}>
          <Text>Don’t have an account? </Text>
          <Button
            text="Sign Up"
            small
            preset="plain"
            role="link"
            onPress={() => router.open('SignUpSuperApp', { Activity: 'from' })}
          />
        </View>
      </>
    );

  return (
    <Screen
      header={<GoBackArrow back={home} />}
      background={colors.surface}
      scroll={false}
      footer={ways}
    >
      <View style={styles.middle}>
        <ZunoLogo size={45} />
        <WatchPicture width={280} height={228} />
        <Text preset="title" role="heading">
          Coming Soon
        </Text>
        <Text center>Stay tuned for its availability!</Text>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.m },
  signUp: { flexDirection: 'row', alignItems: 'center', justifyContent: 'center' },
});
