import { StyleSheet, View } from 'react-native';

import { rebateApi } from '#/api/rebateApi';
import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { CheckBadge } from '#/components/pictures/CheckBadge';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { redeemed } from './redeemed';

/** Redeems free data for the number that comes with an event of the home. */
export function DailyClaim() {
  const router = useRouter();
  const succeed = useSuccess();
  const msisdn = useAppSelector((state) => state.root.eventsData?.msisdn) ?? '';
  const [claim, claiming] = useTask(
    async () => {
      await succeed(await redeemed(rebateApi.penjanaRedeemData2GB({ msisdn })), 'Back');
    },
    { onFailure: 'retry', leave: router.back },
  );

  return (
    <Screen
      header={
        <Header
          band="arc"
          below={
            <View style={styles.head}>
              <Text preset="title" color={colors.onNavy} role="heading" center>
                PRIHATIN Redemption
              </Text>
              <Text color={colors.onNavySoft}>Eligible number:</Text>
              <Text preset="display" color={colors.onNavy}>
                {msisdn || '–'}
              </Text>
            </View>
          }
        />
      }
      busy={claiming}
      footer={
        <>
          <Text preset="small" center>
            2GB instantly activated for 60 minutes.
          </Text>
          <Button tx="RedeemNow" disabled={!msisdn} onPress={() => void claim()} />
        </>
      }
    >
      <View style={styles.offer}>
        <CheckBadge />
        <Text preset="figure" color={colors.accent}>
          2GB
        </Text>
        <Text tx="Daily" preset="strong" />
      </View>
      <SectionTitle center>Claim 2GB Daily for FREE</SectionTitle>
      <Text center>
        {
          'Congratulations, your number is eligible for 2GB of FREE data daily. Claim it today! Redemption period: 05/04/2021 till 31/07/2022.'
        }
      </Text>
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: { alignItems: 'center', gap: space.xs, paddingBottom: space.xl },
  offer: {
    alignSelf: 'center',
    alignItems: 'center',
    minWidth: 160,
    padding: space.xl,
    borderWidth: 2,
    borderColor: colors.accent,
    borderRadius: radius.m,
    backgroundColor: colors.accentSoft,
  },
});
