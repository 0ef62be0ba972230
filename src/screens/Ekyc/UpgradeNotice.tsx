import { View } from 'react-native';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { AppConfig } from '#/config/appConfig';
import { useRouter } from '#/hooks/navigation';
import { openOutside } from '#/hooks/openOutside';
import { useText } from '#/hooks/useText';
import { MaintenancePicture } from '#/images/Illustrations';

const { careLine, enquiries } = AppConfig;
/** A hyphen at which no line ends. */
const unbroken = '\u2011';

/** Shown while SIM cards can't be activated in the app. */
export function UpgradeNotice() {
  const router = useRouter();
  const translate = useText();
  return (
    <Screen header={<GoBackArrow />} footer={<Button tx="Back" onPress={router.back} />}>
      <Card style={{ alignItems: 'center' }}>
        {/* The header has no title, so a screen reader reads the name of the page at the picture. */}
        <View accessible role="heading" aria-label={translate('SIMManagement')}>
          <MaintenancePicture width={220} height={179} />
        </View>
        <Text center>
          We are currently upgrading our self-activation system. If you require assistance with SIM
          card activation, please reach out to us at{' '}
          <Text preset="strong" role="link" onPress={() => openOutside(`tel:${careLine}`)}>
            {careLine.replaceAll('-', unbroken)}
          </Text>{' '}
          or via email at{' '}
          <Text preset="strong" role="link" onPress={() => openOutside(`mailto:${enquiries}`)}>
            {enquiries}
          </Text>
          .
        </Text>
      </Card>
      <Text center>We apologize for any inconvenience.</Text>
    </Screen>
  );
}
