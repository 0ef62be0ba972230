import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { CheckBox } from '#/components/fields/CheckBox';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { LiveSim } from '#/images/Illustrations';

const agreement = 'I have read and agree to the';

/** The first step of a SIM activation: the user agrees to the terms. */
export function Consent() {
  const router = useRouter();
  const translate = useText();
  const [agreed, setAgreed] = useState(false);
  return (
    <Screen
      header={<GoBackArrow />}
      footer={
        <>
          <CheckBox
            boxOnly
            label={`${agreement} ${translate('TnC')}`}
            checked={agreed}
            onChange={setAgreed}
          >
            <Text>
              {agreement}{' '}
              <Text
                tx="TnC"
                role="link"
                onPress={() => router.open('EKYCTermsConditions', { banners: undefined })}
                style={styles.link}
              />
            </Text>
          </CheckBox>
          <Button
            tx="ActivateSim"
            disabled={!agreed}
            onPress={() => router.open('ScanBarcodeIntro')}
          />
        </>
      }
    >
      <View style={styles.middle}>
        <Text preset="display" color={colors.accent} role="heading">
          Orvia
        </Text>
        <LiveSim width={260} height={211} />
        <View>
          <Text preset="heading" center>
            {translate('WelcomeMessage').trim()}
          </Text>
          <Text preset="heading" center>
            {translate('WelcomeMessage2').trim()}
          </Text>
        </View>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  middle: { flex: 1, alignItems: 'center', justifyContent: 'center', gap: space.xl },
  link: { color: colors.accent, textDecorationLine: 'underline' },
});
