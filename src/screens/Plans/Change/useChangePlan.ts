import type { SubscriberLine } from '#/api/dashboardApi';
import { AppConfig } from '#/config/appConfig';
import { ask } from '#/hooks/dialog';
import { useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { readDate } from '#/utils/dates';

const contractNotice = `Hi! You can't change your plan at the moment, as it is currently bound to an ongoing contract. Please contact our care line at ${AppConfig.careLine} for more details.`;

/** Opens what a line can change to, unless a contract binds it. */
export function useChangePlan() {
  const router = useRouter();
  const translate = useText();

  return (line: SubscriberLine) => {
    const end = line.SubscriberInfo?.ContractEnd;
    // Nothing is known of its contract.
    if (end === undefined) return;
    if (end && readDate(end) > new Date()) {
      const buttons: [string] = [translate('OK')];
      void ask({ status: 4, title: translate('Warning'), text: contractNotice, buttons });
    } else {
      router.open('UpgradeDowngradePlanSelect', { accountData: line });
    }
  };
}
