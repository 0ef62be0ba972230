import { View } from 'react-native';

import { Button } from '#/components/Button';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { VerifyPicture } from '#/images/Illustrations';
import { Conditions } from './Conditions';

/** Tells who may have the student plan, before the activation begins. */
export function Eligibility() {
  const router = useRouter();
  return (
    <Screen
      header={<GoBackArrow />}
      footer={
        <>
          <Text color={colors.inkSoft} center>
            Before you start the verification process, here’s a reminder to get your student ID card
            ready.
          </Text>
          <Button
            text="Continue"
            onPress={() => router.open('SelectCountry', { fromLectra: true })}
          />
        </>
      }
    >
      <Text preset="display" role="heading" center>
        Verify Identity
      </Text>
      <View style={{ alignItems: 'center' }}>
        <VerifyPicture width={240} height={195} />
      </View>
      <Conditions />
    </Screen>
  );
}
