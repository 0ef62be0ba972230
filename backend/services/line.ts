/*
 * Answers requests about a person's lines: favourite numbers, the unbilled amount and the card for
 * automatic payment. Favourites live on the person, cards in state.autoDebits under the line's
 * number, and the roaming functions are spread in from their own module. Expected refusals are
 * returned as a status with a message, not thrown here.
 */
import type { LineService } from '#/api/lineApi';
import { roaming } from '../lines/roaming';
import type { Call, Implementation } from '../service';

const tax = 0.08;

/** Returns the card that pays the bills of one of the user's own lines. */
const cardOf = (call: Call, msisdn: unknown) =>
  call.state.autoDebits.get(String(call.ownLine(msisdn).msisdn));

const notAFavourite = { status: false, message: 'This number is not among your favourites.' };

export const lineService: Implementation<LineService> = {
  ...roaming,

  getSubline({ person }) {
    const { favourites = [] } = person;
    return favourites.length
      ? { status: true, data: { GetSublinesResult: { SUBLINES: favourites } } }
      : { status: false, message: 'No subline found' };
  },

  updateSubline({ person }, { SubMsisdn, NickName }) {
    const { favourites = [] } = person;
    const favourite = favourites.find(({ SubLineMSISDN }) => SubLineMSISDN === SubMsisdn);
    if (!favourite) return notAFavourite;
    // The favourite itself is left out, so saving its present name again is no clash.
    const isTaken = favourites.some((other) => other !== favourite && other.NickName === NickName);
    // The real service has no data in a refusal, but a true status.
    if (isTaken) return { status: true, message: 'This name is taken.' };
    favourite.NickName = String(NickName);
    return { status: true, data: favourite };
  },

  removeSubline({ person }, { SubMsisdn }) {
    const { favourites = [] } = person;
    // filter makes a new array, so the old length is still there to show whether anything was
    // removed.
    person.favourites = favourites.filter(({ SubLineMSISDN }) => SubLineMSISDN !== SubMsisdn);
    return person.favourites.length < favourites.length ? { status: true } : notAFavourite;
  },

  getUnbilledAmountDetail(call, { msisdn }) {
    const { unbilledAmount } = call.ownLine(msisdn).SubscriberInfo ?? {};
    // Only null and undefined mean that there is no amount; an unbilled amount of 0 is answered as
    // 0.
    if (unbilledAmount == null) return { status: 0, message: 'no unbilled amount' };
    // With the tax of 0.08, an amount of 100 becomes 108 and SST reads 8%.
    return {
      status: 1,
      data: { UnbillAmount: unbilledAmount * (1 + tax), SST: `${tax * 100}%` },
    };
  },

  autoDebitSubscriberInfo(call, { msisdn }) {
    const card = cardOf(call, msisdn);
    return card
      ? { status: 1, data: { AutoDebitSubscriberInfoResult: card } }
      : { status: 0, message: 'no subscription found' };
  },

  autoDebitCheckSubscriber: (call, { msisdn }) => ({
    status: 1,
    data: { AutoDebitSubscriberResult: cardOf(call, msisdn) ? 'Yes' : 'No' },
  }),

  autoDebitUnbind(call, { msisdn }) {
    if (!cardOf(call, msisdn)) return { status: 0, message: 'no subscription found' };
    call.state.autoDebits.delete(String(msisdn));
    return { status: 1 };
  },
};
