import type { RewardVoucher } from '#/api/rewardVoucher';
import { rewardMerchants, newVoucher, redeemedVoucher } from '../data/merchants';
import { perPerson } from '../lists';
import type { Person } from '../records';

/** A voucher for one of the user's lines, or for all of them when `msisdn` is missing. */
export interface HeldVoucher extends RewardVoucher {
  msisdn?: string;
}

const { tarvo, prize, cinema, cafe, gadgets, home, pharmacy } = rewardMerchants;
const day = 24 * 60 * 60 * 1000;
const daysAgo = (days: number) => Date.now() - days * day;

/** Returns a user's first vouchers: one of each kind, so that every state can be seen. */
function given({ lines: [msisdn, other] }: Person): HeldVoucher[] {
  if (!msisdn) return [];
  const ofMain = [
    { ...newVoucher(cafe, 'A coffee of the house', 20), transferable: 'Yes' },
    newVoucher(gadgets, 'RM 15 off', 35),
    newVoucher(home, '10% off everything', 60),
    { ...newVoucher(tarvo, '1 GB of data for a line of yours', 14), transfertoown: 'LINEMGT' },
    { ...newVoucher(tarvo, '500 MB of data to give away', 14), transfertoown: 'Yes' },
    newVoucher(prize, 'Kestrel umbrella', 45),
    // Can be redeemed only at the operator's counters.
    { ...newVoucher(tarvo, 'A new SIM card'), allowchannel: '10' },
    redeemedVoucher(newVoucher(cafe, 'A slice of cake'), daysAgo(1)),
    redeemedVoucher(newVoucher(pharmacy, 'RM 5 off vitamins'), daysAgo(3)),
    redeemedVoucher(newVoucher(cinema, 'Popcorn with your film'), daysAgo(8)),
    redeemedVoucher(newVoucher(home, 'A set of coasters'), daysAgo(12)),
    redeemedVoucher(newVoucher(prize, 'Kestrel cap'), daysAgo(15)),
    redeemedVoucher(newVoucher(tarvo, '2 GB of data'), daysAgo(30)),
    newVoucher(gadgets, 'RM 8 off', -4),
    newVoucher(cafe, 'Iced tea', -20),
  ];
  return [
    ...ofMain.map((voucher) => ({ ...voucher, msisdn })),
    ...(other ? [{ ...newVoucher(cafe, 'Breakfast for one', 10), msisdn: other }] : []),
  ];
}

/** Each user's vouchers, newest first: from the operator, or bought with points. */
export const vouchersOf = perPerson(given);
