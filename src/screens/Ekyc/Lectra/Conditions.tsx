import { Card, Row } from '#/components/Card';
import { SectionTitle } from '#/components/SectionTitle';

/** Who may have the student plan. */
export const Conditions = () => (
  <Card>
    <SectionTitle>LECTRA Eligibility</SectionTitle>
    <Row title="MyKad and Passport holders" icon="check" />
    <Row title="Enrolled to university / college" icon="check" />
  </Card>
);
