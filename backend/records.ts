import type { SuperAppUser } from '#/api/authApi';
import type { FavouriteNumber } from '#/api/lineApi';
import type { PurchaseReward, SavedCard } from '#/api/paymentApi';
import type { PushPayload } from '#/platform/push';

export interface Person {
  id: string;
  user: SuperAppUser;
  password?: string;
  /** The user must set a new password before they can sign in. */
  passwordExpired?: boolean;
  pin?: string;
  /** The numbers registered to the person's identity card, family lines included. */
  lines: string[];
  favourites?: FavouriteNumber[];
  cards?: SavedCard[];
  /** The number under which a dealer buys in the Bexa market. */
  dealer?: string;
  /**
   * The services describe lines in several forms. This person gets the record of a line alone, or in a list from the
   * gateway. Everybody else gets it with a code.
   */
  lineForm?: 'alone' | 'list';
  /** Renewing the session makes this person's token valid for longer. Everybody else gets a new one. */
  renewal?: 'extends';
}

export interface Session {
  /** Valid until `expires`. The app renews it with the refresh token. */
  token: string;
  expires: number;
  refreshToken: string;
  person: Person;
  /** When a TAC last unlocked the e-wallet of a line, by the line's number. */
  walletTacs: Map<string, number>;
  /** The hashes of accepted TACs that no change has used yet. */
  acceptedHashes: Set<string>;
  /** When the user last proved their identity. A change of number or e-mail requires it. */
  identityProven?: number;
}

export interface OutboxMessage {
  to: string;
  text: string;
  code?: string;
  at: string;
}

/** A completed payment, or a change of points. */
export interface ActivityRecord {
  id: string;
  person: Person;
  /** One of `actionCodes`. */
  action: number;
  /** The number for which the payment was made. */
  msisdn: string;
  amount: number;
  /** The points that were earned or spent, if no money was. */
  points?: number;
  description: string;
  /** The product's code. */
  product?: string;
  /** The payment method, for example "e-Wallet". */
  method?: string;
  at: string;
}

/** Quota that one line has given to another. */
export interface QuotaShare {
  person: Person;
  from: string;
  to: string;
  data: number;
  voice: number;
  sms: number;
  at: string;
}

/** Data that a user has bought for a line. */
export interface BoughtAddOn {
  person: Person;
  msisdn: string;
  code: string;
  megabytes: number;
  amount: number;
  at: Date;
}

/** A browser that receives a user's push messages, with the messages that it has not fetched yet. */
export interface Device {
  person?: Person;
  messages: PushPayload[];
}

/** Parameters that the gateway adds to the return address, besides the payment's status. */
export interface ReturnParams {
  reward?: PurchaseReward;
  [more: string]: unknown;
}

/** An order on the gateway page. It is paid, refused or cancelled once, and the outcome is final. */
export interface Order {
  id: string;
  /** In RM. 0 when a card is bound: the gateway then takes only a small amount that proves the card. */
  amount: number;
  /** Who or what is paid. `description` says for what. */
  payee: string;
  description: string;
  /** 2 = card, 999 = online banking. */
  channel: 2 | 999;
  returnUrl: string;
  /** The `paymentStatus` in the return address of a paid order, and of one that was not paid. */
  paidAs: string;
  notPaidAs?: string;
  /** Leads back without a result. */
  silent?: boolean;
  /** Only one order with this name can wait for payment. A new order cancels the earlier one. */
  only?: string;
  /** Returns the reason if the order can no longer be paid. */
  refuse?(): string | undefined;
  /** Delivers what was paid for. */
  pay(): ReturnParams | void;
  /** Called when the order was not paid. May return the reason. */
  fail?(): ReturnParams | void;
  outcome?: 'paid' | 'refused' | 'cancelled';
  result?: ReturnParams;
}

/** An identity check for one SIM card and one person. Its outcome is final. */
export interface IdentityCheck {
  iccid: string;
  name: string;
  idNumber: string;
  returnUrl: string;
  outcome?: 'passed' | 'not passed';
  /** The check has been used: the person's profile exists. */
  isCarriedOut?: boolean;
}
