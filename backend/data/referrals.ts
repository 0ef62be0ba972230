import type { AppReward } from '#/api/rewardApi';
import { dateParser } from '#/utils/dates';
import { perPerson } from '../lists';

const day = 24 * 60 * 60 * 1000;
const daysAgo = (days: number) => Math.round((Date.now() - days * day) / 1000);

/** A reward with its value in MB, minutes and messages. A value sent by the phone is ignored. */
export interface ReferralReward extends AppReward {
  msisdn: string;
  amounts: Record<'data' | 'voice' | 'sms', number>;
}

const friends = [
  ...['Wei Han', 'Siti', 'Arun', 'Jia Hui', 'Hafiz', 'Priya', 'Ming', 'Zara', 'Ravi'],
  ...['Alya', 'Ken'],
  ...['Nurul', 'Shanti'],
];

const stateOf = (friend: string, at: number): Partial<AppReward> => {
  if (['Alya', 'Ken'].includes(friend)) return { isRedeemed: 1, redeemedAt: daysAgo(at) };
  const isOver = ['Nurul', 'Shanti'].includes(friend);
  return isOver ? { isExpired: 1, expiredAt: daysAgo(at), expiryOn: daysAgo(at) } : {};
};

/** Returns the fields of a reward that is a pass of the operator. */
const asPass = ({ msisdn, amounts: { data, voice, sms } }: ReferralReward): Partial<AppReward> => ({
  rewardFrom: 1,
  reward: { type: 3, msisdn, data: { value: data }, voice: { value: voice }, sms: { value: sms } },
  model_type: 'pass',
  model_id: '7',
  model: {
    desc: `Weekend pass, ${data} MB`,
    end_date: dateParser(Date.now() + 40 * day, 'DD-MM-YYYY HH:mm:ss'),
  },
  media: { thumb: 'reward-4.webp' },
});

/** Each user's rewards for friends who signed up, newest first. */
export const referralsOf = perPerson(({ user, lines: [msisdn] }): ReferralReward[] => {
  if (!user.referralCode || !msisdn) return [];
  return friends.map((friend, at) => {
    const amounts = { data: 500, voice: at % 3 ? 0 : 30, sms: 0 };
    const referral: ReferralReward = {
      _id: `referral-${user.id}-${at}`,
      name: `${friend} has joined`,
      isRedeemed: 0,
      isExpired: 0,
      createdAt: daysAgo(2 + at * 5),
      ...stateOf(friend, at),
      rewardFrom: 0,
      reward: JSON.stringify({ msisdn, ...amounts }),
      msisdn,
      amounts,
    };
    return at % 4 === 1 ? { ...referral, ...asPass(referral) } : referral;
  });
});
