import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** The subject of a page of the bank: "PP" = personal loans, "KK" = credit cards. */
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
  /** What the user has typed after "+60". */
  mobilePhone: string;
  email: string;
  /** One of the ranges that the form offers. */
  income: string;
  /** The user has accepted the declaration. */
  checked: boolean;
  /** The product that the application is for. */
  submission: string;
}

/** The partner bank's service. It does not belong to the operator, so no token is sent to it. */
export interface FinanceService {
  /** 8080 = found; the pictures are object-storage keys. */
  getMobileBanner(request: OfPage): Promise<ListAnswer<{ image: string }>>;
  /** 8011 = found: the address of the campaign's terms, a page or a document. */
  getMobileTc(request: OfPage): Promise<ListAnswer<{ url: string }>>;
  /** 8011 = found: the declaration that an applicant makes, with HTML markup. */
  getMobileDeclaration(request: OfPage): Promise<ListAnswer<{ content: string }>>;
  /** 8011 = received. */
  addKadkredit(request: FinanceApplication): Promise<ApiAnswer>;
}

export const financeApi = service<FinanceService>('finance', AppConfig.finance.baseUrl, 'nobody');
