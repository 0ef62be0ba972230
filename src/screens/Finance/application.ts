import type { FinanceApplication } from '#/api/financeApi';
import { isMailAddress } from '#/utils/email';

/** What an applicant fills in. */
export type Application = Omit<FinanceApplication, 'submission'>;

export const emptyApplication: Application = {
  name: '',
  nric: '',
  mobilePhone: '',
  email: '',
  income: '',
  checked: false,
};

function identityProblem(nric: string) {
  const digits = nric.replace(/\s/g, '');
  if (/\D/.test(digits)) return 'no symbol and no alphabet, but must be 12 digits';
  return digits.length === 12 ? undefined : 'must be 12 digits';
}

function phoneProblem(phone: string) {
  if (!phone) return 'Please enter your mobile phone';
  return phone.length === 9 || phone.length === 10 ? undefined : 'Phone number is not valid';
}

function emailProblem(email: string) {
  if (!email) return 'Please enter your email';
  return isMailAddress(email) ? undefined : 'Please enter a valid email';
}

/** Returns the error of each field; undefined for a field that is right. */
export const applicationProblems = ({ name, nric, mobilePhone, email, income }: Application) => ({
  name: name ? undefined : 'Please enter your name',
  nric: identityProblem(nric),
  mobilePhone: phoneProblem(mobilePhone),
  email: emailProblem(email),
  income: income ? undefined : 'Please enter your yearly income',
});
