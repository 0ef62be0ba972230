import { Card } from '#/components/Card';
import { Facts } from '#/components/lists/Facts';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { useParams, useRouter } from '#/hooks/navigation';
import { textIn } from '#/i18n/i18n';
import { ActivationScreen } from '../ActivationScreen';
import { numberLabel } from '../numberLabel';
import { useActivation } from '../useActivation';

/** Shows all data for the activation of a student's SIM card. */
export function StudentSummary() {
  const router = useRouter();
  const { email, motherMaidenName } = useParams<{ email: string; motherMaidenName: string }>();
  const { record, sim } = useActivation();
  const { mFrontName, mDocumentNumber } = record.ocr?.result ?? {};
  return (
    <ActivationScreen
      title="SIM Activation Summary"
      onNext={() => router.open('EKYCVerifyIdentity', { fromLectra: true })}
    >
      <SectionTitle preset="title">Summary</SectionTitle>
      <Text>Please check your details before proceeding to SIM activation.</Text>
      <Card>
        <Facts
          rows={[
            ['Full Name', mFrontName || '–'],
            [textIn('en', numberLabel(record.documentType)), mDocumentNumber || '–'],
            ['Email Address', email || '–'],
            ['Mother’s Maiden Name', motherMaidenName || '–'],
            ['Mobile Number', sim?.msisdn || '–'],
            ['Subscribe Plan', sim?.prodCode || '–'],
            ['State', record.stateName],
            ['University', record.univName],
            ['Student ID', record.studentId],
            ['Year Of Study', record.yearOfStudy],
          ]}
        />
      </Card>
    </ActivationScreen>
  );
}
