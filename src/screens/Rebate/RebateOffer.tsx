import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';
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
            <Package icon="phone" tx="PhoneBundle" about="PenjanaPhoneBundleDescription" />
            <Sign text="OR" />
          </>
        )}
        <Package icon="bill" tx="PlanRebate" about="PenjanaPlanRebateDescription" />
        <Sign text="+" />
        <Package icon="data" tx="Bonus" about="PenjanaBonusDescription" />
        <View style={styles.center}>
          <Text tx="ReadTnc" preset="small" />
          <Button
            tx="TncTarvoOnlineStore"
            preset="plain"
            small
            role="link"
            onPress={() => router.open('PenjanaScreenRegisterTnc')}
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

function Package({ icon, tx, about }: { icon: IconName; tx: TextKey; about: TextKey }) {
  const translate = useText();
  return (
    <View style={styles.package}>
      <Row icon={icon} title={translate(about)} subtitle={translate(tx)} />
    </View>
  );
}

const Sign = ({ text }: { text: string }) => (
  <Text preset="strong" color={colors.inkSoft} center>
    {text}
  </Text>
);

const styles = StyleSheet.create({
  center: { alignItems: 'center' },
  package: {
    paddingHorizontal: space.m,
    borderRadius: radius.m,
    backgroundColor: colors.field,
  },
});
