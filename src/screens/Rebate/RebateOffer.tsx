import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { RebatePicture } from '#/images/RebatePicture';

/** Shows users who are entitled to the rebate what it contains, and opens the registration. */
export function RebateOffer() {
  const { showPhoneBundle } = useParams<{ showPhoneBundle: boolean }>();
  const router = useRouter();
  const translate = useText();
  const [choosing, setChoosing] = useState(false);
  const register = () => router.open('PenjanaScreenRegisterRebate');

  return (
    <Screen
      header={<Header band="none" tx="JaringanPrihatin" />}
      footer={
        <Button tx="Register" onPress={() => (showPhoneBundle ? setChoosing(true) : register())} />
      }
    >
      <Card>
        <View style={styles.center}>
          <RebatePicture width={288} height={180} />
        </View>
        <View>
          <SectionTitle tx="Congratulations" preset="title" center />
          <Text tx="JaringanPrihatinCongratsText" center />
        </View>
        {showPhoneBundle && (
          <>
            <Package tx="PhoneBundle" about="PenjanaPhoneBundleDescription" />
            <Sign text="OR" />
          </>
        )}
        <Package tx="PlanRebate" about="PenjanaPlanRebateDescription" />
        <Sign text="+" />
        <Package tx="Bonus" ground={colors.danger} about="PenjanaBonusDescription" />
        <View style={styles.center}>
          <Text tx="ReadTnc" preset="small" />
          <Button
            tx="TncTarvoOnlineStore"
            preset="plain"
            small
            role="link"
            onPress={() => router.open('PenjanaScreenRegisterTnc')}
            captionStyle={styles.link}
          />
          <Text tx="PenjanaRegistrationInstruction" preset="strong" center />
        </View>
      </Card>
      <ActionSheet
        open={choosing}
        title={translate('PrihatinSelectPackage')}
        onClose={() => setChoosing(false)}
        actions={[
          { icon: 'bill', title: translate('PrihatinRebate'), onPress: register },
          {
            icon: 'phone',
            title: translate('PhoneBundle'),
            onPress: () => router.open('PenjanaScreenLocation'),
          },
        ]}
      />
    </Screen>
  );
}

interface PackageProps {
  tx: TextKey;
  about: TextKey;
  /** The colour of the box around the name. */
  ground?: string;
}

const Package = ({ tx, about, ground = colors.navy }: PackageProps) => (
  <View style={styles.package}>
    <Text tx={tx} preset="strong" center style={[styles.name, { backgroundColor: ground }]} />
    <Text tx={about} preset="strong" style={styles.about} />
  </View>
);

const Sign = ({ text }: { text: string }) => (
  <Text preset="strong" color={colors.inkSoft} center>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  center: { alignItems: 'center' },
  link: { textDecorationLine: 'underline' },
  package: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  name: {
    width: '40%',
    padding: space.m,
    borderRadius: radius.m,
    overflow: 'hidden',
    color: colors.onNavy,
    textTransform: 'capitalize',
  },
  about: { flex: 1 },
});
