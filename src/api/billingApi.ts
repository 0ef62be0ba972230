import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

export interface BillingService {
  /** What a line must pay before it ends or leaves: a true `status` with the text to show. */
  getAmountDue(request: { msisdn: string }): Promise<ApiAnswer>;
}

export const billingApi = service<BillingService>('billing', AppConfig.apiUrl);
