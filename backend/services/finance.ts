/*
 * Answers for a partner bank: pictures, terms, a declaration and the check of a card application.
 * The keys of `banners` decide which pages are known, and `isPage` tests against them for all four
 * functions. Nothing is stored, so an application gets an answer and leaves no trace.
 */
import type { FinancePage, FinanceService } from '#/api/financeApi';
import { isMailAddress } from '#/utils/email';
import type { Implementation } from '../service';

const banners: Record<FinancePage, string[]> = {
  PP: ['finance-loan-1.webp', 'finance-loan-2.webp'],
  KK: ['finance-card-1.webp', 'finance-card-2.webp', 'finance-card-3.webp'],
};
/**
 * `hasOwn` keeps inherited names such as 'toString' from counting as pages.
 */
const isPage = (page: string): page is FinancePage => Object.hasOwn(banners, page);

const declaration = (origin: string) => `
<ol>
  <li>I have read and understood the <a href="${origin}/site/bank/terms">terms of the bank</a>.</li>
  <li>What I state here is true and complete.</li>
  <li>The bank may contact me by phone and e-mail about this application, and may ask a credit
    reporting agency about me.</li>
</ol>
<p>I can take back my consent at any time, at any branch.</p>`;

/** The partner bank. It doesn't know the app's users, so an application names the applicant. */
export const financeService: Implementation<FinanceService> = {
  getMobileBanner: (_call, { page }) =>
    isPage(page)
      ? { message: 8080, result: banners[page].map((image) => ({ image })) }
      : { message: 8081 },

  getMobileTc: ({ origin }, { page }) =>
    isPage(page)
      ? { message: 8011, result: [{ url: `${origin}/site/bank/campaign-terms` }] }
      : { message: 8012 },

  getMobileDeclaration: ({ origin }, { page }) =>
    isPage(page)
      ? { message: 8011, result: [{ content: declaration(origin) }] }
      : { message: 8012 },

  addKadkredit(_call, { name, nric, mobilePhone, email, income, checked, submission }) {
    // Spaces are removed before the digits are counted, hyphens are not: '900512 10 5566' passes
    // and '900512-10-5566' doesn't.
    const isComplete =
      name && /^\d{12}$/.test(nric.replace(/\s/g, '')) && mobilePhone && isMailAddress(email);
    // Whatever is missing, the answer is the same 8012 and doesn't say which part it was.
    return { message: isComplete && income && checked && isPage(submission) ? 8011 : 8012 };
  },
};
