import { Card, Row } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { useRouter } from '#/hooks/navigation';

/** What can be done with a SIM card. */
export function SimManagement() {
  const router = useRouter();
  return (
    <Screen header={<Header title="SIM Management" band="gradient" />}>
      <Card>
        <Row title="Activate New SIM" icon="sim" onPress={() => router.open('EKYCLandingPage')} />
      </Card>
    </Screen>
  );
}
