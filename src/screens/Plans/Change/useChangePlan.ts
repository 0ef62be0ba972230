import type { SubscriberLine } from '#/api/dashboardApi';
import { AppConfig } from '#/config/appConfig';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { readDate } from '#/utils/dates';
import { ask } from '#/utils/dialog';

const contractNotice = `Hi! You can't change your plan at the moment, as it is currently bound to an ongoing contract. Please contact our care line at ${AppConfig.careLine} for more details.`;

/** Opens what a line can change to, unless a contract binds it. */
export function useChangePlan() {
  const router = useRouter();
  const translate = useText();

  return (line: SubscriberLine) => {
    const end = line.SubscriberInfo?.ContractEnd;
    const isBound = !!end && readDate(end) > new Date();
    if (end !== undefined && !isBound) {
      return router.open('UpgradeDowngradePlanSelect', { accountData: line });
    }
    // Where nothing is known of a contract, the line has not been read.
    const text = isBound ? contractNotice : translate('FailedToRetrieveSubscriberProfile');
    void ask({ kind: 'warning', title: translate('Warning'), text, buttons: [translate('OK')] });
  };
}
