import { Card, Row } from '#/components/Card';
import { Text } from '#/components/Text';

/** Who may have the student plan. */
export const Conditions = () => (
  <Card>
    <Text preset="heading">LECTRA Eligibility</Text>
    <Row title="MyKad and Passport holders" icon="check" />
    <Row title="Enrolled to university / college" icon="check" />
  </Card>
);
