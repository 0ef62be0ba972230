import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** One monthly bill; its parts go back to the service as they came. */
export interface BillStatement {
  /** A date that can be read. */
  invdate: string;
  invmonth: string | number;
  invyear: string | number;
  billingCycle: string | number;
}

/** A payment for a bill. */
export interface BillPayment {
  paymentDate: string;
  amount: number | string;
  paymentMethod: string;
  /** The order by which its tax invoice is found. */
  paymentID?: string;
  buyerID: string;
}

/** What a family plan has ordered. */
export interface FamilyPlanOrder {
  OrderDate: string;
  Amount: number | string;
  OrderType: string;
}

/** A line in one month: "3" of "2024". */
export interface MonthOfLine {
  month: string;
  year: string;
  msisdn: string;
}

export interface BillingService {
  /** 1 = the bills of a postpaid line; anything else is a refusal. */
  invoiceList(request: {
    msisdn: string;
  }): Promise<ApiAnswer & { data?: { list?: BillStatement[] } }>;
  /** 1 = the address of a bill. */
  getBillPayment(request: {
    billCycleDay: BillStatement['billingCycle'];
    month: BillStatement['invmonth'];
    msisdn: string;
    year: BillStatement['invyear'];
  }): Promise<ApiAnswer & { data?: { url?: string } }>;
  /** "success" with a true `status`: one payment or a list. */
  getBillPaymentByQuery(
    request: MonthOfLine,
  ): Promise<ApiAnswer & { data?: { payment?: BillPayment | BillPayment[] } }>;
  /** The same of a family plan. */
  getBillPaymentByQueryFam(request: MonthOfLine): Promise<
    ApiAnswer & {
      data?: { GetFpOrdersResult?: { FpOrders?: FamilyPlanOrder | FamilyPlanOrder[] } };
    }
  >;
  /** What a line must pay before it ends or leaves: a true `status` with the text to show. */
  getAmountDue(request: { msisdn: string }): Promise<ApiAnswer>;
}

export const billingApi = service<BillingService>('billing', AppConfig.apiUrl);
