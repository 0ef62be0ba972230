import { perPerson } from '../lists';

/** Something that one person has ordered and can now pay for. */
export interface Payable {
  id: string;
  /** In RM. */
  amount: number;
  payee: string;
  description: string;
  /** Why it can't be paid any more. */
  refuse?(): string | undefined;
  settle(): void;
  /** Hears that the payment page took no money. */
  fail?(): void;
}

/** By their identifiers. */
export const payablesOf = perPerson(() => new Map<string, Payable>());
