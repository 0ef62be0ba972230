import type { SuperAppUser } from '#/api/authApi';
import type { FavouriteNumber } from '#/api/lineApi';
import type { PurchaseReward, SavedCard } from '#/api/paymentApi';
import type { PushMessage } from '#/platform/push';

export interface Person {
  id: string;
  user: SuperAppUser;
  password?: string;
  /** The password opens nothing until it is replaced. */
  passwordExpired?: boolean;
  pin?: string;
  /** The numbers registered to the person's identity card, family lines included. */
  lines: string[];
  favourites?: FavouriteNumber[];
  cards?: SavedCard[];
  /** The number under which a dealer buys in the Bexa market. */
  dealer?: string;
}

export interface Session {
  token: string;
  person: Person;
  /** When the e-wallet of a line was last unlocked by a TAC. */
  walletTacs: Map<string, number>;
  /** Hashes whose TAC was accepted and that no change has used yet. */
  acceptedHashes: Set<string>;
  /** When the person last proved who they are, which a change of number or e-mail asks for. */
  identityProven?: number;
}

export interface OutboxMessage {
  to: string;
  text: string;
  code?: string;
  at: string;
}

/** A payment that was carried out. */
export interface ActivityRecord {
  id: string;
  person: Person;
  /** One of `actionCodes`. */
  action: number;
  /** The number paid for. */
  msisdn: string;
  amount: number;
  /** What was earned or spent where it was no money. */
  points?: number;
  description: string;
  /** The code of what was bought. */
  product?: string;
  /** From where it was paid. */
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

/** Data that somebody has bought for a line. */
export interface BoughtAddOn {
  person: Person;
  msisdn: string;
  code: string;
  megabytes: number;
  amount: number;
  at: Date;
}

/** A browser that takes messages for a person, and those that it has not fetched yet. */
export interface Device {
  person?: Person;
  messages: PushMessage[];
}

/** What the gateway's way back carries besides the outcome. */
export interface ReturnParams {
  reward?: PurchaseReward;
  [more: string]: unknown;
}

/** An order waits on the gateway page until it is paid, refused or cancelled, once and for all. */
export interface Order {
  id: string;
  /** In RM; nothing is taken for a binding but the amount that proves the card. */
  amount: number;
  /** Whom or what it is for, and what it is. */
  payee: string;
  description: string;
  /** 2 = card, 999 = online banking. */
  channel: 2 | 999;
  returnUrl: string;
  /** How the way back names a payment that was made, and one that was not. */
  paidAs: string;
  notPaidAs?: string;
  /** While it waits it is the only one of this name: a later one takes its place. */
  only?: string;
  /** Says why nothing can be paid any more. */
  refuse?(): string | undefined;
  /** Carries out what was paid for. */
  pay(): ReturnParams | void;
  /** Hears that it was not paid, and may say why. */
  fail?(): ReturnParams | void;
  outcome?: 'paid' | 'refused' | 'cancelled';
  result?: ReturnParams;
}

/** One identity check: for one SIM card and one person, decided once. */
export interface IdentityCheck {
  iccid: string;
  name: string;
  idNumber: string;
  returnUrl: string;
  outcome?: 'passed' | 'not passed';
  /** The profile that it was for exists. */
  isCarriedOut?: boolean;
}
