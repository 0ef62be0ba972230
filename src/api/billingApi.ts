import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** One monthly bill. Its fields are sent back to the service unchanged. */
export interface BillStatement {
  /** In a form that `readDate` can read. */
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
  /** The order number, which is needed to find the tax invoice. */
  paymentID?: string;
  buyerID: string;
}

/** An order of a family plan. */
export interface FamilyPlanOrder {
  OrderDate: string;
  Amount: number | string;
  OrderType: string;
}

/** A line in a certain month: "3" of "2024". */
export interface MonthOfLine {
  month: string;
  year: string;
  msisdn: string;
}

export interface BillingService {
  /** 1 = the bills of a postpaid line. Anything else is a refusal. */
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
  /** The same for a family plan. */
  getBillPaymentByQueryFam(request: MonthOfLine): Promise<
    ApiAnswer & {
      data?: { GetFpOrdersResult?: { FpOrders?: FamilyPlanOrder | FamilyPlanOrder[] } };
    }
  >;
  /** What a line must pay before it can end or leave: a true `status` with the text to show. */
  getAmountDue(request: { msisdn: string }): Promise<ApiAnswer>;
}

export const billingApi = service<BillingService>('billing', AppConfig.apiUrl);
