import { StyleSheet, View } from 'react-native';

import { device } from '#/api/device';
import { Card, Row } from '#/components/Card';
import { DarkGround } from '#/components/frames/DarkGround';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { Logo } from '#/images/Brand';

const supports: [tx: TextKey, route: RouteName][] = [
  ['FAQ', 'Faq'],
  ['TermsConditions', 'TermsConditions'],
  ['PrivacyPolicy', 'PrivacyPolicy'],
];

/** About the app: its maker, its support pages and its version. */
export function About() {
  const router = useRouter();
  const translate = useText();
  const { appVersion } = device;

  return (
    <Screen header={<Header tx="AboutKestrelApp" band="none" />}>
      <Card>
        <Row title={translate('AboutUs')} onPress={() => router.open('AboutUs')} />
      </Card>
      <SectionTitle tx="Supports" />
      <Card>
        {supports.map(([tx, route]) => (
          <Row key={tx} title={translate(tx)} onPress={() => router.open(route)} />
        ))}
      </Card>
      <SectionTitle tx="AppVersion" />
      <Card>
        <Row title={`v${appVersion}`} />
      </Card>
      <View style={styles.foot}>
        <DarkGround style={styles.ground} />
        {/* Without this view, the background would cover the logo in a browser. */}
        <View style={styles.maker}>
          <Text tx="AProductByTarvoMobile" preset="small" color={colors.onNavySoft} />
          <Logo />
        </View>
      </View>
    </Screen>
  );
}

const styles = StyleSheet.create({
  foot: { marginTop: 'auto', padding: space.l },
  maker: { alignItems: 'center', gap: space.s },
  ground: { ...StyleSheet.absoluteFill, borderRadius: radius.l, overflow: 'hidden' },
});
