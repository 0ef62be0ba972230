import type { SubscriberLine } from '#/api/dashboardApi';
import { AppConstants } from '#/config/appConstants';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/store';
import { usePayment } from '#/hooks/usePayment';
import { currentUser } from '#/store/selectors';
import { channelOf, type Method } from '#/utils/paymentMethods';

/** Pays for a change of plan at the gateway. Once it is paid, the way leads back to the line's account. */
export function useChangePayment(line: SubscriberLine, method: Method) {
  const router = useRouter();
  const { firstName = '', lastName = '' } = useAppSelector(currentUser) ?? {};
  const leave = () => router.open('lineAccount');
  return {
    ...usePayment({ onPaid: leave, onFailure: 'retry' }),
    leave,
    /** What every order for a change says. */
    order: {
      orderFrom: AppConstants.orderFrom,
      msisdn: String(line.msisdn),
      paymentMethod: channelOf(method),
      userName: `${firstName} ${lastName}`,
    } as const,
  };
}
