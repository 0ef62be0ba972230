import { useState } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { AppConstants } from '#/config/appConstants';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { currentUser, fullName } from '#/store/selectors';
import { channelOf, type Method, methods } from '#/utils/paymentMethods';

interface Options {
  chosen?: Method;
  /** Reads the page again after a refusal or an unknown result. */
  reload?: () => unknown;
  /** Called when the result is unknown. */
  onUnclear?: () => unknown;
}

/**
 * Holds the payment method for a change of plan, and pays. After a payment, and when its result is unknown, the
 * user must choose the method again, so that one more tap can't pay twice.
 */
export function useChangePayment(
  line: SubscriberLine,
  { chosen = methods.card, reload, onUnclear }: Options = {},
) {
  const [method, setMethod] = useState<Method | undefined>(chosen);
  const router = useRouter();
  const translate = useText();
  const user = useAppSelector(currentUser);
  const clear = (isPaid: boolean) => {
    setMethod(undefined);
    if (!isPaid) onUnclear?.();
  };
  return {
    ...usePayment({ clear, reload, onFailure: 'retry', exit: translate('Cancel') }),
    method,
    setMethod,
    /** Opens the line's account, unless the user has gone elsewhere. */
    leave: () => router.open('lineAccount'),
    /** The fields that every order for a change has. */
    order: {
      orderFrom: AppConstants.orderFrom,
      msisdn: line.msisdn,
      paymentMethod: channelOf(method),
      userName: fullName(user),
    } as const,
  };
}
