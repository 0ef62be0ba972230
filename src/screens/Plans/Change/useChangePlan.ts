import type { SubscriberLine } from '#/api/dashboardApi';
import { AppConfig } from '#/config/appConfig';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { readDate } from '#/utils/dates';
import { ask } from '#/utils/dialog';

const contractNotice = `Hi! You can't change your plan at the moment, as it is currently bound to an ongoing contract. Please contact our care line at ${AppConfig.careLine} for more details.`;

/** Returns a function that opens the plans for a line, or shows a notice when a contract binds the line. */
export function useChangePlan() {
  const router = useRouter();
  const translate = useText();

  return (line: SubscriberLine) => {
    const end = line.SubscriberInfo?.ContractEnd;
    const isBound = !!end && readDate(end) > new Date();
    if (end !== undefined && !isBound) {
      return router.open('UpgradeDowngradePlanSelect', { accountData: line });
    }
    // `ContractEnd` is undefined only when the details of the line could not be read.
    const text = isBound ? contractNotice : translate('FailedToRetrieveSubscriberProfile');
    void ask({ kind: 'warning', title: translate('Warning'), text, buttons: [translate('OK')] });
  };
}
