import type { SubscriberLine } from '#/api/dashboardApi';
import type { IconName } from '#/images/icons';
import { type LineView, lineView } from './lineView';
import { rm, sameNumber } from './values';

export const methods = { card: 0, eWallet: 1, onlineBanking: 2, airtime: 3 } as const;
export type Method = (typeof methods)[keyof typeof methods];

/** The line whose e-wallet pays: the one selected on the dashboard, or else the first. */
export function payingLine(lines: SubscriberLine[], selected: unknown): LineView | undefined {
  const line = lines.find(({ msisdn }) => sameNumber(msisdn, selected)) ?? lines[0];
  return line && lineView(line);
}

/** Family lines and lines with a partner's offer can't pay from an e-wallet. */
export const hasWallet = (payer?: LineView): payer is LineView =>
  !!payer && !payer.isFamily && !payer.isPartner;

/** The codes for card and online banking in a payment order. */
export const channelOf = (method: Method | undefined) => (method === methods.card ? 2 : 999);

export interface MethodOffer {
  value: Method;
  label: string;
  icon: IconName;
}

interface Offered {
  /** The line whose e-wallet is offered. Undefined: no e-wallet. */
  payer?: LineView;
  /** The number whose airtime or bill is offered. Undefined: neither. */
  airtime?: string;
  /**
   * Which ways to pay a package allows, one digit each, from the right: card and online banking, airtime,
   * e-wallet. Undefined: all of them.
   */
  payusing?: string | number;
}

/** The ways to pay for the current choice. */
export function methodsFor({ payer, airtime, payusing }: Offered): MethodOffer[] {
  const digits = payusing ? String(payusing).padStart(3, '0') : '111';
  const [byWallet, byAirtime, byCard] = [...digits].map((digit) => digit === '1');
  const offers: (MethodOffer | false | undefined)[] = [
    byCard && { value: methods.card, label: 'Credit Card', icon: 'card' },
    byCard && { value: methods.onlineBanking, label: 'Online Banking', icon: 'bank' },
    byAirtime &&
      !!airtime && { value: methods.airtime, label: `Airtime ${airtime}`, icon: 'phone' },
    byWallet &&
      hasWallet(payer) && {
        value: methods.eWallet,
        label: `e-Wallet ${payer.number} (${rm(payer.wallet)})`,
        icon: 'wallet',
      },
  ];
  return offers.filter((offer) => !!offer);
}
