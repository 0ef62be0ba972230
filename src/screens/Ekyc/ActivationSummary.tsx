import { Card } from '#/components/Card';
import { type Fact, Facts } from '#/components/lists/Facts';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { unsetError } from '#/store/actions';
import type { ActivationRecord } from '#/store/activation';
import { ActivationScreen } from './ActivationScreen';
import { numberLabel } from './numberLabel';
import { useActivation } from './useActivation';
import { isRefundable } from './useGiveUp';

/** Returns the address on the document, or else the one that the user has typed. */
function addressOf({ ocr, homeAddress }: ActivationRecord) {
  const { mAddress, mPostCode, mCity, mState, mProvince } = ocr?.result ?? {};
  if (!mAddress) return homeAddress;
  return [mAddress, `${mPostCode ?? ''} ${mCity ?? ''}`.trim(), mState || mProvince].join('\n');
}

/** Shows all data for the activation, so that the user can check it. */
export function ActivationSummary() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const { record, sim } = useActivation();
  const { documentType, selectedVisaType, selectedCountry } = record;
  const holder = record.ocr?.result;
  const isStudent = selectedVisaType === 'student';
  const isResident = isStudent || selectedVisaType === 'employee';

  const visitor: Fact[] = [
    isResident && [
      translate(isStudent ? 'UniversityName' : 'CompanyName'),
      record.universityCompanyName,
    ],
    isResident && [
      translate(isStudent ? 'UniversityAddress' : 'CompanyAddress'),
      record.universityCompanyAddress,
    ],
    [translate(isResident ? 'LocalAddress' : 'TemporaryAddress'), addressOf(record)],
    [translate('SupportingDocuments'), record.image?.[0]?.name],
  ].filter((row): row is [string, string] => !!row);

  const mayRefund = isRefundable(sim?.source);
  return (
    <ActivationScreen
      tx="SimActivationSummary"
      onNext={() => router.open('EKYCVerifyIdentity')}
      alerts={{
        error: {
          buttonsYesNo: [{ title: translate(mayRefund ? 'Refund' : 'Back') }],
          yesAction() {
            dispatch(unsetError());
            if (mayRefund) router.open('RefundForm');
          },
        },
      }}
    >
      <SectionTitle tx="Summary" preset="title" />
      <Card>
        <Facts
          rows={[
            [translate('FullName'), holder?.mFrontName],
            [translate(numberLabel(documentType)), holder?.mDocumentNumber?.replace(/-/g, '')],
            [translate('ArmyNumber'), holder?.mArmyNumber],
            [translate('EmailAddress'), record.emailAddress],
            [translate('MotherMaidenName'), record.motherMaidenName],
            [translate('MobileNumber'), sim?.msisdn ?? sim?.msisdnList?.[0]?.msisdn],
            [translate('SubscribePlan'), sim?.prodCode],
            ...(documentType === 'passport' ? visitor : []),
            [translate('Country'), selectedCountry?.label || holder?.mNationality || 'Malaysia'],
          ]}
        />
      </Card>
      <Text tx="ActivationMessageSummary" preset="small" />
    </ActivationScreen>
  );
}
