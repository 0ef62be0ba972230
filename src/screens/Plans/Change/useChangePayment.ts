import { useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { AppConstants } from '#/config/appConstants';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { usePayment } from '#/hooks/usePayment';
import { currentUser } from '#/store/selectors';
import { channelOf, type Method, methods } from '#/utils/paymentMethods';

/**
 * The way to pay for a change of plan, and its payment at the gateway. Once it is paid, the way leads back to
 * the line's account; where nobody knows whether it is, the method is chosen anew.
 */
export function useChangePayment(line: SubscriberLine, chosen: Method = methods.card) {
  const [method, setMethod] = useState<Method | undefined>(chosen);
  const router = useRouter();
  const { firstName = '', lastName = '' } = useAppSelector(currentUser) ?? {};
  const leave = () => router.open('lineAccount');
  const clear = () => setMethod(undefined);
  return {
    ...usePayment({ clear, onPaid: leave, onFailure: 'retry' }),
    method,
    setMethod,
    clear,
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
