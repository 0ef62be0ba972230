import { Card } from '#/components/Card';
import { Facts } from '#/components/lists/Facts';
import { SectionTitle } from '#/components/SectionTitle';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { unsetError, unsetWarning } from '#/store/actions';
import { birthDate } from '#/store/activation';
import { ActivationScreen } from './ActivationScreen';
import { useActivation } from './useActivation';
import { useGiveUp } from './useGiveUp';

/** Shows the data of the user's document, while the service checks its number. */
export function HolderSummary() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const giveUp = useGiveUp();
  const { fromLectra } = useParams<{ fromLectra: boolean }>();
  const { idNumber = '', fullName, documentType } = useActivation().record;
  const refusal = useAppSelector((state) => state.alert.error.message)?.trim();

  const isBlacklisted = refusal === translate('JpnBlacklist').trim();
  // For these refusals, entering the document again would not help.
  const isFinal =
    isBlacklisted ||
    refusal === translate('MaximumNumberReached').trim() ||
    refusal === translate('ReachedMaxScan').trim();
  // The service did not answer, so it has not refused the user.
  const isLost =
    !!refusal &&
    [translate('NetworkError'), translate('Error500'), 'Request time out'].includes(refusal);

  return (
    <ActivationScreen
      tx="OcrSummary"
      onNext={() => router.open(fromLectra ? 'Subscription' : 'SubscriberInformation')}
      alerts={{
        error: {
          backButtonClose: true,
          backdropPressToClose: true,
          buttonsYesNo: isFinal
            ? [{ title: translate('Back') }]
            : [{ title: translate(isLost ? 'Back' : 'No') }, { title: translate('Retry') }],
          yesAction() {
            dispatch(unsetError());
            if (!isBlacklisted && !isLost) void giveUp();
          },
          noAction() {
            dispatch(unsetError());
            router.back();
          },
        },
        warning: {
          backButtonClose: true,
          backdropPressToClose: true,
          title: 'We’re sorry…',
          subTitle: 'You do not meet the requirements for the LECTRA plan',
          buttonsYesNo: [{ title: 'Done' }],
          yesAction: () => dispatch(unsetWarning(true)),
        },
      }}
    >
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
    </ActivationScreen>
  );
}
