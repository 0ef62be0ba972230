import type { ActivityEntry } from '#/api/superAppApi';
import type { IconName } from '#/images/icons';
import { rm } from '#/utils/values';

type Amount = (entry: ActivityEntry) => string;

const none: Amount = () => '';
const money: Amount = ({ amount }) => rm(amount);
const data: Amount = ({ transactionDetail }) => `+ ${transactionDetail?.data} MB`;

interface Kind {
  icon: IconName;
  category: string;
  /** The amount to show when the entry's status is 0, and when it is 1. */
  amounts: [Amount, Amount];
}

const mobile: Kind = { icon: 'bill', category: 'Mobile', amounts: [money, money] };

const kinds: Record<number, Kind> = {
  1: mobile,
  2: mobile,
  6: mobile,
  47: mobile,
  7: mobile,
  8: { ...mobile, category: 'E-Wallet' },
  9: { ...mobile, amounts: [none, money] },
  12: { ...mobile, icon: 'wallet' },
  53: { icon: 'cart', category: 'Kestrel Market', amounts: [money, money] },
  54: { icon: 'store', category: 'BEXA', amounts: [none, none] },
  55: { ...mobile, amounts: [none, data] },
  100: {
    icon: 'star',
    category: 'ZUNO',
    amounts: [({ points }) => `${points} ZUNO`, ({ points }) => `-${points} pts`],
  },
  101: { icon: 'bill', category: 'ZUNO', amounts: [none, ({ points }) => `+${points} pts`] },
};
const other: Kind = { ...mobile, amounts: [none, none] };

/** Returns what a row shows in addition to the entry's own texts. */
export function activityView(entry: ActivityEntry) {
  const { icon, category, amounts } = kinds[entry.actionKey] ?? other;
  const amount = amounts[entry.transactionDetail?.status as 0 | 1] ?? none;
  return { icon, category, amount: amount(entry) };
}
