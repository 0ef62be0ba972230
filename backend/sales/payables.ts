import { perPerson } from '../lists';

/** Something that a user has ordered and can now pay for. */
export interface Payable {
  id: string;
  /** In RM. */
  amount: number;
  payee: string;
  description: string;
  /** Returns the reason if it can no longer be paid. */
  refuse?(): string | undefined;
  /** Its payment page leads back without a result. */
  silent?: boolean;
  settle(): void;
  /** Called when the payment was not made. */
  fail?(): void;
}

/** What each user can pay for, by id. */
export const payablesOf = perPerson(() => new Map<string, Payable>());
