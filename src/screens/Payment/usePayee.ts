import { useRef } from 'react';

import { findLine } from '#/hooks/findLine';
import { useText } from '#/hooks/useText';
import { refreshLines } from '#/store/lines';
import { Refusal } from '#/utils/answers';
import { methods } from '#/utils/paymentMethods';
import { rm, sumOf } from '#/utils/values';
import { type PurchaseChoice, purchases } from './purchases';

/** Returns a check that throws when the number can't be paid for, or when its bill is no longer the one on the screen. */
export function usePayee() {
  const translate = useText();
  /** New amounts of a bill that the user has been told since it was shown, by number. */
  const told = useRef<Record<string, number>>({});

  return async ({ purchase, msisdn, method, due }: PurchaseChoice) => {
    const line = await findLine(msisdn);
    const { userType } = purchases[purchase];
    if (method === methods.eWallet && line.userType !== userType) {
      throw new Refusal(`Is not ${userType.toLowerCase()} account`);
    }
    // The principal line pays the bill of a family.
    if (userType === 'POSTPAID' && line.isFamily && !line.profile?.principalLine) {
      throw new Refusal(translate('NoBillOfItsOwn'));
    }
    if (due === undefined) return;
    // A part of the bill may have been paid since the user saw it. A credit is shown as a bill of 0.
    const now = Math.max(0, sumOf(line.SubscriberInfo?.amountDue));
    if (!(now < Math.min(due, told.current[msisdn] ?? due))) return;
    told.current[msisdn] = now;
    await refreshLines();
    throw new Refusal(
      now > 0 ? translate('BillHasChanged', { amount: rm(now) }) : translate('NothingIsDue'),
    );
  };
}
