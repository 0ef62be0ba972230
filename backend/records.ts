import type { SuperAppUser } from '#/api/authApi';
import type { FavouriteNumber } from '#/api/lineApi';
import type { SavedCard } from '#/api/paymentApi';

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

export interface Message {
  to: string;
  text: string;
  code?: string;
  at: string;
}

/** A payment that was carried out. */
export interface Activity {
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
export interface AddOn {
  person: Person;
  msisdn: string;
  code: string;
  megabytes: number;
  amount: number;
  at: Date;
}
