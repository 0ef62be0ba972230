import { Card, Row } from '#/components/Card';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { AppConfig } from '#/config/appConfig';
import { useRouter } from '#/hooks/navigation';
import { followLink } from '#/hooks/openOutside';
import type { IconName } from '#/images/icons';

const entries: [title: string, icon: IconName, route: RouteName][] = [
  ['BEXA Credit', 'wallet', 'Credit'],
  ['FAQ', 'help', 'Faq'],
  ['About BEXA', 'info', 'AboutBEXA'],
  ['Change Delivery Address', 'location', 'ChangeDeliveryAddress'],
];

/** A menu of the market's other pages. */
export function More() {
  const router = useRouter();
  return (
    <Screen tone="bexa" header={<GoBackArrowBEXA title="More" />}>
      <Card>
        {entries.map(([title, icon, route]) => (
          <Row key={route} title={title} icon={icon} onPress={() => router.open(route)} />
        ))}
        <Row title="Fenwa" icon="qr" onPress={() => void followLink(AppConfig.bexaMarket.fenwa)} />
      </Card>
    </Screen>
  );
}
