/*
 * Holds the rewards that points can buy and makes the voucher for one of them. `reward` fills in
 * the whole record and notes in `givers` which merchant stands behind it; `voucherFor` looks the
 * merchant up there later. The records are made once, at load, so their dates don't move on while
 * the process runs.
 */
import type { ZunoReward } from '#/api/superAppApi';
import { dateParser } from '#/utils/dates';
import { type RewardMerchant, rewardMerchants, newVoucher } from './merchants';

const day = 24 * 60 * 60 * 1000;
/**
 * A negative count gives a past date: the reward with -3 days ended three days before the load.
 */
const inDays = (days: number) => new Date(Date.now() + days * day).toISOString().slice(0, 10);

const terms = 'It can’t be returned, or changed into money, once the points are spent.';

interface Reward extends ZunoReward {
  pointsRequired: number;
  endDate: string;
}

const { tarvo, prize, cinema, cafe, gadgets, home } = rewardMerchants;
/**
 * Keyed by the object itself, not by its id, so `voucherFor` needs the very object from
 * `pointsRewards`; a copy finds no merchant. The map has to stand before that list, which fills
 * it.
 */
const givers = new Map<Reward, RewardMerchant>();

function reward(
  name: string,
  image: string | undefined,
  pointsRequired: number,
  days: number,
  merchant: RewardMerchant,
  detailDescription: string,
  more?: Partial<Reward>,
): Reward {
  // The id is taken before the reward enters the map, so the first one is reward-1, and a reward
  // put in the middle of the list shifts the ids after it. Without an image the field stays
  // undefined instead of becoming a file name. `more` comes last and can replace any default, as
  // the empty `detailTnc` does.
  const made = {
    _id: `reward-${givers.size + 1}`,
    name,
    image: image && `${image}.webp`,
    thumb: merchant.logo,
    startDate: inDays(-10),
    endDate: inDays(days),
    pointsRequired,
    nonHalal: false,
    detailTitle: `${name}, from ${merchant.name}`,
    validity: `Until ${dateParser(inDays(days))}`,
    detailDescription,
    detailTnc: terms,
    ...more,
  };
  givers.set(made, merchant);
  return made;
}

/** The rewards that users can get for points. The home screen shows the first six. */
export const pointsRewards: Reward[] = [
  reward('A coffee on us', 'reward-1', 150, 30, cafe, 'Any coffee of the house, hot or iced.'),
  reward(
    'Cinema ticket, any day',
    'reward-2',
    600,
    45,
    cinema,
    'One seat for any film that is not in 3D, on any day of the week.',
  ),
  reward('5 GB of extra data', 'reward-4', 800, 14, tarvo, 'For thirty days, on top of your plan.'),
  reward('RM 20 gift card', 'reward-5', 2000, 60, gadgets, 'For anything in the shop and online.'),
  reward('Wireless headphones', 'reward-3', 9500, 90, prize, 'Thirty hours of music, then some.'),
  reward('Kestrel backpack', 'reward-6', 4200, 75, prize, 'Twenty litres, with room for a laptop.'),
  reward('Kestrel tote', 'reward-tarvo-tote', 250, 60, prize, 'Strong cotton. We send it to you.'),
  reward('Wine tasting for two', undefined, 700, 40, cafe, 'Five glasses, with bread.', {
    nonHalal: true,
  }),

  reward('Trail bottle', 'reward-trail-bottle', 900, 60, prize, 'Keeps cold for a day.'),
  reward('Last month’s free cake', 'reward-1', 50, -3, cafe, 'A slice of pandan cake.'),
  reward('RM 5 off your order', 'reward-rice-cooker', 120, 30, home, 'From RM 30 on.', {
    detailTnc: '',
  }),
  reward('Kopi maker', 'reward-kopi-maker', 5200, 60, home, 'A cup as in the kopitiam.'),
  reward('Desk fan', 'reward-desk-fan', 3100, 60, home, 'Quiet enough for a call.'),
  reward('Bedside lamp', 'reward-bedside-lamp', 2600, 60, home, 'Warm light, three steps.'),
  reward('Yoga mat', 'reward-yoga-mat', 1400, 60, home, 'Six millimetres thick.'),
  reward('Sleep mask', 'reward-sleep-mask', 450, 60, home, 'For the long way home.'),

  reward('Quick charger', 'reward-quick-charger', 1100, 60, gadgets, 'Half full in half an hour.'),
  reward(
    'Phone case',
    'reward-phone-case',
    700,
    60,
    gadgets,
    'For the phones of the last two years.',
  ),
  reward(
    'Travel plug',
    'reward-travel-plug',
    850,
    60,
    gadgets,
    'For a hundred and fifty countries.',
  ),
  reward('Aero Lite watch', 'reward-aero-lite', 7400, 60, gadgets, 'Counts steps, and your sleep.'),
];

/** Returns the voucher that a user gets for points. */
export const voucherFor = (reward: Reward) => newVoucher(givers.get(reward)!, reward.name);
