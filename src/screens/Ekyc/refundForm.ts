import type { Translate } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';
import type { PickedFile } from '#/store/activation';
import { readDate, stringToDateTime } from '#/utils/dates';
import { isValidEmailAddress } from '#/utils/email';

export interface RefundFields {
  fullName: string;
  bankAccount: string;
  bankName: string;
  email: string;
  /** Digits only, beginning with 60. */
  phone: string;
  transactionId: string;
  /** "YYYY-MM-DD" */
  transactionDate: string;
  proof?: PickedFile;
}

function dateProblem(text: string) {
  if (!text) return undefined;
  if (!stringToDateTime(text, 'YYYY-MM-DD')) return 'TransactionDateInvalid';
  return readDate(text) > new Date() ? 'TransactionDateInvalid2' : undefined;
}

/** Returns the problem of each field in a request for a refund. */
export function refundProblems(form: RefundFields, translate: Translate) {
  const say = (isWrong: boolean, key: TextKey) => (isWrong ? translate(key) : undefined);
  const date = dateProblem(form.transactionDate);
  return {
    fullName: say(!form.fullName.trim(), 'FullNameFieldIsRequired'),
    bankAccount: say(!form.bankAccount.trim(), 'BankAccountRequired'),
    bankName: say(!form.bankName.trim(), 'BankAccountNameRequired'),
    email: say(!isValidEmailAddress(form.email.trim()), 'InvalidEmailAddress'),
    phone: say(form.phone.length <= 2, 'AlternateMobileNumberIsRequired'),
    transactionDate: date && translate(date),
    proof: say(!form.proof, 'ProofOfPaymentRequired'),
  };
}
