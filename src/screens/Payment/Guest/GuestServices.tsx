import { StyleSheet, View } from 'react-native';

import { superAppApi } from '#/api/superAppApi';
import { Button } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { HeaderGradient3 } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAsk } from '#/hooks/useAsk';
import { useNumberChange } from '#/hooks/useNumberChange';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { IconName } from '#/images/icons';
import { MenuPicture } from '#/images/MenuPicture';
import { refreshPerson } from '#/store/person';
import { granted, refuse } from '#/utils/answers';
import { hasCode } from '#/utils/values';

interface Params {
  /** False for a user who has signed in. */
  isTarvoUser: boolean;
  /** Set when there is an account that a number can be linked to. */
  nonTARVOUser: string;
}

/** The mobile services for people without a line, signed in or not. */
export function GuestServices() {
  const router = useRouter();
  const translate = useText();
  const ask = useAsk();
  const { isTarvoUser, nonTARVOUser } = useParams<Params>();
  const [changeNumber, sending] = useNumberChange();

  const offerChange = async () => {
    const choice = await ask({
      kind: 'warning',
      title: 'You are not TARVO User Do you want to change your number?',
      buttons: [translate('Yes'), translate('Cancel')],
    });
    if (choice === 0) await changeNumber();
  };

  const [linkNumber, linking] = useTask(async () => {
    const answer = await superAppApi.nonTarvoUserStatus();
    if (hasCode(answer.message, 8657)) return void offerChange();
    refuse(answer.message, {
      8659: { words: 'Switch to tarvo user failed please contact us to tarvo support' },
    });
    granted(answer, 4042);
    await refreshPerson();
    router.open('HomeSuperApp');
  });

  const entries: [icon: IconName, title: string, text: string, onPress: () => void][] = [
    [
      'sim',
      'Activate your TARVO SIM',
      'Have your TARVO SIM Card ready? \nActivate it now!',
      () => router.open('EKYCSimManagement'),
    ],
    [
      'phone',
      'Top Up for an TARVO User',
      'Don’t have an TARVO line? Don’t worry, you can still top up and pay bills for your friends and family',
      () => router.open('SuperAppTopUpMobile'),
    ],
    [
      'star',
      'Best Mobile Plan in Town',
      'TARVO has the best value mobile plans in town! Enjoy up to 28 months validity and burnproof data. Learn more about our plans!',
      () => router.open('AboutUs'),
    ],
    [
      'personPlus',
      'Sign Up Today',
      'Ready to sign up for an TARVO mobile \nplan? Join us now!',
      () => router.open('AboutUs', { signUp: 'from' }),
    ],
  ];
  if (nonTARVOUser) {
    entries.push([
      'key',
      'Link your TARVO Mobile Number',
      'If you are currently an TARVO subscriber, click here to link your number to this account',
      () => void linkNumber(),
    ]);
  }

  const signIn = isTarvoUser !== false && (
    <View style={styles.signIn}>
      <Text tx="AlreadyTARVOMobile" preset="small" color={colors.onNavySoft} />
      <Button
        small
        text="Log In"
        onPress={() => router.open('SuperAppLoginScreen', { nonTARVOMobile: 'from' })}
        style={styles.round}
      />
    </View>
  );

  return (
    <Screen
      header={<HeaderGradient3 back={() => router.open('SuperMain')} right={signIn} />}
      busy={linking || sending}
    >
      {/* The head has no title, so the picture names the page to a screen reader. */}
      <View accessible role="heading" aria-label={translate('TARVOMobile')}>
        <MenuPicture icon="sim" />
      </View>
      {entries.map(([icon, title, text, onPress]) => (
        <Card key={title}>
          <Row
            title={title}
            subtitle={text}
            left={<IconDisc name={icon} size={60} style={styles.icon} />}
            onPress={onPress}
          />
        </Card>
      ))}
    </Screen>
  );
}

const styles = StyleSheet.create({
  signIn: { flexDirection: 'row', alignItems: 'center', gap: space.m, paddingRight: space.s },
  round: { borderRadius: radius.pill },
  icon: { borderRadius: radius.l },
});
