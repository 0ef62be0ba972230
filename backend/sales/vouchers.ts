import type { RewardVoucher } from '#/api/rewardVoucher';
import { rewardMerchants, newVoucher, redeemedVoucher } from '../data/merchants';
import { perPerson } from '../lists';
import type { Person } from '../records';

/** A voucher belongs to one of its holder's lines, or without a number to all of them. */
export interface HeldVoucher extends RewardVoucher {
  msisdn?: string;
}

const { tarvo, prize, cinema, cafe, gadgets, home, pharmacy } = rewardMerchants;
const day = 24 * 60 * 60 * 1000;
const daysAgo = (days: number) => Date.now() - days * day;

/** One of each kind, so that every state can be seen. */
function given({ lines: [msisdn, other] }: Person): HeldVoucher[] {
  if (!msisdn) return [];
  const ofMain = [
    { ...newVoucher(cafe, 'A coffee of the house', 20), transferable: 'Yes' },
    newVoucher(gadgets, 'RM 15 off', 35),
    newVoucher(home, '10% off everything', 60),
    { ...newVoucher(tarvo, '1 GB of data for a line of yours', 14), transfertoown: 'LINEMGT' },
    { ...newVoucher(tarvo, '500 MB of data to give away', 14), transfertoown: 'Yes' },
    newVoucher(prize, 'Kestrel umbrella', 45),
    // One for the counters of the operator alone.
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

/** The vouchers that each person holds, the newest first: given by the operator, or for points. */
export const vouchersOf = perPerson(given);
