import { StyleSheet } from 'react-native';

import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { contentPage } from '#/components/frames/contentPage';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { IconDisc } from '#/components/pictures/IconDisc';
import { Text } from '#/components/Text';
import { AppConfig } from '#/config/appConfig';
import { useRouter } from '#/hooks/navigation';

/** Leads to the list of places where a new phone comes with the rebate. */
export function Location() {
  const router = useRouter();
  return (
    <Screen
      header={<Header band="none" />}
      footer={
        <Button tx="ViewLocations" onPress={() => router.open('PenjanaScreenLocationWebView')} />
      }
    >
      <Text tx="JaringanPrihatinPhoneBundleLocation" preset="title" role="heading" />
      <Card style={styles.card}>
        <IconDisc name="location" size={96} iconSize={44} />
        <Text tx="PenjanaLocationText" center />
      </Card>
    </Screen>
  );
}

export const Locations = contentPage({
  tx: 'JaringanPrihatin',
  address: AppConfig.PenjanaLocationList,
});
export const Terms = contentPage({
  tx: 'TncTarvoOnlineStore',
  address: AppConfig.PenjanaTnc,
});

const styles = StyleSheet.create({ card: { alignItems: 'center' } });
