import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** What a page of the bank is about: personal loans, or credit cards. */
export type FinancePage = 'PP' | 'KK';

interface OfPage {
  page: FinancePage;
}

interface ListAnswer<Entry> extends ApiAnswer {
  result?: Entry[];
}

export interface FinanceApplication {
  name: string;
  /** The number of the identity card, as typed. */
  nric: string;
  /** As typed behind "+60". */
  mobilePhone: string;
  email: string;
  /** One of the ranges that the form offers. */
  income: string;
  /** The declaration was acknowledged. */
  checked: boolean;
  /** Which product it is for. */
  submission: string;
}

/** The partner bank's service. It is not the operator's, so nobody's token goes there. */
export interface FinanceService {
  /** 8080 = found; the pictures are object-storage keys. */
  getMobileBanner(request: OfPage): Promise<ListAnswer<{ image: string }>>;
  /** 8011 = found: where the terms of the campaign stand, as a page or a document. */
  getMobileTc(request: OfPage): Promise<ListAnswer<{ url: string }>>;
  /** 8011 = found: what an applicant declares, with HTML markup. */
  getMobileDeclaration(request: OfPage): Promise<ListAnswer<{ content: string }>>;
  /** 8011 = received. */
  addKadkredit(request: FinanceApplication): Promise<ApiAnswer>;
}

export const financeApi = service<FinanceService>('finance', AppConfig.finance.baseUrl, 'nobody');
