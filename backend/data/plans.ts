import type { FamilyAddonPack, LuloPlanOffer, PlanChangeOffer } from '#/api/planChangeApi';

const plan = (
  PlanInfo: string,
  Price: number,
  Data: string,
  Voice = 'Unlimited',
): PlanChangeOffer => ({
  PlanInfo,
  Price,
  Data,
  Voice,
  SMS: '100 SMS',
});

/** The postpaid plans. Most lines have one in the middle, so that they can go up and down. */
export const postpaidPlans = [
  plan('K39', 39, '20 GB', '200 Mins'),
  plan('K39_PLUS20', 59, '40 GB'),
  plan('K89DB', 89, '100 GB'),
  plan('K129', 129, '180 GB'),
  plan('K150_FC', 150, 'Unlimited'),
];

export const prepaidPlans: LuloPlanOffer[] = [{ name: 'LULO' }, { name: 'PLX' }, { name: 'Orvia' }];

export const familyPacks: FamilyAddonPack[] = [
  { name: 'Family 10GB', code: 'FAM10', price: 15, volume: 10 },
  { name: 'Family 30GB', code: 'FAM30', price: 35, volume: 30 },
];
