import { useRef, useState } from 'react';

import { Card } from '#/components/Card';
import { SimpleAlert, SimpleAlertStatus } from '#/components/dialogs/SimpleAlert';
import { Facts } from '#/components/lists/Facts';
import { SectionTitle } from '#/components/SectionTitle';
import { useParams, useRouter } from '#/hooks/navigation';
import { useOnChange } from '#/hooks/useOnChange';
import { useText } from '#/hooks/useText';
import { birthDate } from '#/store/activation';
import { ActivationScreen } from './ActivationScreen';
import { useActivation } from './useActivation';
import { useGiveUp } from './useGiveUp';

/** Shows the data of the user's document, while the service checks its number. Only its yes leads on. */
export function HolderSummary() {
  const router = useRouter();
  const translate = useText();
  const giveUp = useGiveUp();
  const { fromLectra } = useParams<{ fromLectra: boolean }>();
  const { record, checkHolder } = useActivation();
  const { idNumber = '', fullName, documentType, idCheck } = record;
  const { passed, isLost } = idCheck ?? {};
  const refusal = idCheck?.refusal?.trim();
  /** Whether the dialog about a no is open. It waits while another page covers this one. */
  const [isTelling, setTelling] = useState(false);
  const leadOn = () => router.open(fromLectra ? 'Subscription' : 'SubscriberInformation');
  /** Whether the user has pressed "Next" before the yes. */
  const goesOn = useRef(false);
  useOnChange(idCheck, () => {
    setTelling(passed === false);
    if (passed && goesOn.current) leadOn();
  });

  const isBlacklisted = refusal === translate('JpnBlacklist').trim();
  // For these refusals, entering the document again would not help.
  const isFinal =
    isBlacklisted ||
    refusal === translate('MaximumNumberReached').trim() ||
    refusal === translate('ReachedMaxScan').trim();

  const next = () => {
    if (passed) return leadOn();
    if (idCheck && !isLost) return setTelling(true);
    goesOn.current = true;
    checkHolder(idNumber, fromLectra);
  };
  const close = () => setTelling(false);

  return (
    <ActivationScreen tx="OcrSummary" onNext={next}>
      <SectionTitle tx="Summary" preset="title" />
      <Card>
        <Facts
          rows={[
            [
              translate(documentType === 'passport' ? 'PassportNumber' : 'NricNumber'),
              idNumber.replace(/-/g, ''),
            ],
            [translate('FullName'), fullName],
            ['Date Of Birth', birthDate(idNumber)],
          ]}
        />
      </Card>
      <SimpleAlert
        isOpen={isTelling && refusal !== undefined}
        status={SimpleAlertStatus.error}
        title={translate('Error')}
        subTitle={refusal}
        backButtonClose
        backdropPressToClose
        buttonsYesNo={
          isFinal
            ? [{ title: translate('Back') }]
            : [{ title: translate(isLost ? 'Back' : 'No') }, { title: translate('Retry') }]
        }
        yesAction={() => {
          close();
          if (!isBlacklisted && !isLost) void giveUp();
        }}
        noAction={() => {
          close();
          router.back();
        }}
        onClosed={close}
      />
      <SimpleAlert
        isOpen={isTelling && refusal === undefined}
        status={SimpleAlertStatus.warning}
        title="We’re sorry…"
        subTitle="You do not meet the requirements for the LECTRA plan"
        backButtonClose
        backdropPressToClose
        buttonsYesNo={[{ title: 'Done' }]}
        yesAction={close}
        onClosed={close}
      />
    </ActivationScreen>
  );
}
