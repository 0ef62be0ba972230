/*
 * Lists the softpins a person has bought and redeems them as credit for a prepaid line. The
 * `states` table gives the list a PIN belongs to, and `getPurchasedSoftpin` filters and pages by
 * it. `redeemPurchasedSoftpin` changes the found PIN in place, which moves it from the active to
 * the redeemed list.
 */
import type { PurchasedSoftpin, SoftpinService, SoftpinState } from '#/api/softpinApi';
import { dateParser } from '#/utils/dates';
import { faceValues, softpinsOf } from '../data/softpins';
import { topUp } from '../lines/balances';
import { paginate } from '../lists';
import type { Implementation } from '../service';

/**
 * The expiry is compared as a number of milliseconds; a PIN that expires at this very moment is
 * not over yet.
 */
const isOver = ({ expiredAt }: PurchasedSoftpin) => Number(expiredAt) < Date.now();

/** For each state: which PINs are in its list, and which of them remain when the list is filtered. */
const states: Record<SoftpinState, ((pin: PurchasedSoftpin) => boolean | undefined)[]> = {
  active: [(pin) => !pin.isRedeemed && !isOver(pin), (pin) => pin.isShared],
  redeemed: [(pin) => pin.isRedeemed, (pin) => pin.isShared],
  shared: [(pin) => pin.isShared, (pin) => pin.isRedeemed],
  expired: [(pin) => !pin.isRedeemed && isOver(pin)],
};

export const softpinService: Implementation<SoftpinService> = {
  getSoftpinCategories: () => ({
    message: 8642,
    status: true,
    data: faceValues.map((amount) => ({ amount })),
  }),

  getPurchasedSoftpin({ person }, { query, next }) {
    // An unknown state gives no tests at all and is answered with 8220. The state 'expired' has no
    // second test, so `filtered` leaves its list unchanged.
    const [belongs, isLeft] = states[query.state] ?? [];
    if (!belongs) return { message: 8220, status: false };
    const pins = softpinsOf(person).filter(
      (pin) => belongs(pin) && (!query.filtered || !isLeft || isLeft(pin)),
    );
    const record = paginate(pins, Number(next ?? 1));
    // Of 3 pages, page 1 gives '2' as `next`, and page 3 gives `undefined`, which ends the list.
    const more = record.page < record.totalPages;
    return {
      message: 8219,
      status: true,
      record: { ...record, next: more ? String(record.page + 1) : undefined },
    };
  },

  redeemPurchasedSoftpin(call, { softpinPurchaseId, msisdn, voucherPin, pin }) {
    const refuse = (message: string) => ({ message: 8055, status: false, data: { message } });
    // The transaction PIN is checked before the softpin is looked up, so a wrong one says nothing
    // about the softpin.
    const wrongPin = call.checkPin(pin);
    if (wrongPin) return refuse(wrongPin);
    const found = softpinsOf(call.person).find(
      ({ _id, pinNumber }) => _id === softpinPurchaseId && pinNumber === voucherPin,
    );
    if (!found || found.isRedeemed || isOver(found)) {
      return refuse('This softpin can no longer be redeemed.');
    }
    const line = call.state.lines.get(String(msisdn));
    if (line?.userType !== 'PREPAID') {
      return refuse('This number is not a prepaid number.\nRedeem Softpin Failed.');
    }
    // All refusals come before this point, so a refused request changes nothing. There is no
    // `await` between the check and `isRedeemed`, so a second request cannot redeem the same PIN
    // in between.
    topUp(line, Number(found.category));
    found.isRedeemed = true;
    found.redeemedAt = dateParser(new Date());
    return { message: 8056, status: true };
  },
};
