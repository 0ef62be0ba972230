import type { SubscriberLine } from '#/api/dashboardApi';
import type { FamilyAddonPack, LuloPlanOffer, PlanChangeOffer } from '#/api/planChangeApi';
import type { Offer } from '#/components/lists/OfferCarousel';
import type { Translate } from '#/i18n/i18n';
import { lineView } from '#/utils/lineView';
import { type Method, type MethodOffer, methods, methodsFor } from '#/utils/paymentMethods';
import { rm } from '#/utils/values';

/** An offer to a line. `kind` tells which list it comes from: its other fields may be in several lists. */
export type PlanChoice =
  | ({ kind: 'postpaid' } & PlanChangeOffer)
  | ({ kind: 'prepaid' } & Partial<LuloPlanOffer>)
  | ({ kind: 'family' } & FamilyAddonPack);

/** The operator's ordinary prepaid plan. No list contains it, and requests leave its name out. */
const ordinaryPrepaid = { kind: 'prepaid', PlanInfo: 'ORVIA' } as const;

/** Returns the code of the line's own plan, as the list of plans spells it. */
function currentPlan({ planInfo = '', SubscriberInfo }: SubscriberLine) {
  const { esim = 'No' } = SubscriberInfo ?? {};
  const code = esim === 'No' ? planInfo : planInfo.replace('E', '');
  return code === 'K59' ? 'K39_PLUS20' : code;
}

/**
 * Returns the plans that a line can move to, the cheapest first. A postpaid line can move only to a dearer
 * plan or to prepaid.
 */
export function plansFor(line: SubscriberLine, plans: readonly PlanChangeOffer[]): PlanChoice[] {
  const ordered = plans
    .filter(({ PlanInfo }) => PlanInfo)
    .map((plan) => ({ ...plan, kind: 'postpaid' as const }))
    .sort((one, other) => Math.trunc(Number(one.Price)) - Math.trunc(Number(other.Price)));
  if (line.userType === 'PREPAID') return ordered;
  const own = ordered.find(({ PlanInfo }) => PlanInfo === currentPlan(line));
  const above = own ? ordered.filter(({ Price }) => Number(Price) > Number(own.Price)) : ordered;
  return [...above, ordinaryPrepaid];
}

/** Returns the texts for the card of a choice. */
export function planOffer(choice: PlanChoice, translate: Translate): Offer {
  if (choice.kind === 'postpaid') {
    const { PlanInfo, Price, Data, Voice, SMS } = choice;
    return {
      key: PlanInfo,
      title: PlanInfo,
      price: rm(Price),
      look: 'dark',
      priceBelow: true,
      allowances: [
        [translate('Data'), Data || '–'],
        [translate('Talktime'), Voice || '–'],
        [translate('SMS'), SMS || '–'],
      ],
    };
  }
  if (choice.kind === 'family') {
    return {
      key: choice.code,
      title: choice.name,
      price: rm(choice.price),
      due: 'As per next billing cycle',
      look: 'band',
      allowances: [[translate('Data'), `${choice.volume} GB /month`]],
    };
  }
  const { name = ordinaryPrepaid.PlanInfo } = choice;
  const isKnown = ['LULO', 'PLX', 'Orvia', ordinaryPrepaid.PlanInfo].includes(name);
  return {
    key: name,
    title: name,
    note: isKnown ? 'Prepaid' : undefined,
    allowances: [],
    look: 'green',
    priceBelow: true,
  };
}

/** Returns the ways to pay for a change. A supplementary postpaid line can't pay from its airtime. */
export function methodsOf(line: SubscriberLine): MethodOffer[] {
  const { number, isPrepaid } = lineView(line);
  const isPrincipal = !!line.profile?.principalLine;
  const offers = methodsFor({ airtime: isPrincipal || isPrepaid ? number : undefined });
  // A principal line is offered its airtime, which is its own bill, before online banking.
  const order: Method[] = isPrincipal
    ? [methods.card, methods.airtime, methods.onlineBanking]
    : [methods.card, methods.onlineBanking, methods.airtime];
  return offers.sort((one, other) => order.indexOf(one.value) - order.indexOf(other.value));
}
