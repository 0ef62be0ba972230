import { useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { AppConstants } from '#/config/appConstants';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { usePayment } from '#/hooks/usePayment';
import { useText } from '#/hooks/useText';
import { currentUser } from '#/store/selectors';
import { channelOf, type Method, methods } from '#/utils/paymentMethods';

/**
 * Holds the payment method for a change of plan, and pays at the gateway. After a payment the line's account
 * opens. When the outcome is unknown, the user must choose the method again, so that one more tap
 * can't pay twice.
 */
export function useChangePayment(line: SubscriberLine, chosen: Method = methods.card) {
  const [method, setMethod] = useState<Method | undefined>(chosen);
  const router = useRouter();
  const translate = useText();
  const { firstName = '', lastName = '' } = useAppSelector(currentUser) ?? {};
  const leave = () => router.open('lineAccount');
  const clear = () => setMethod(undefined);
  return {
    ...usePayment({ clear, onPaid: leave, onFailure: 'retry', exit: translate('Cancel') }),
    method,
    setMethod,
    clear,
    leave,
    /** The fields that every order for a change has. */
    order: {
      orderFrom: AppConstants.orderFrom,
      msisdn: String(line.msisdn),
      paymentMethod: channelOf(method),
      userName: `${firstName} ${lastName}`,
    } as const,
  };
}
