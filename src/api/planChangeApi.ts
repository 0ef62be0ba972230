import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** A postpaid plan that a line can change to. */
export interface PlanChangeOffer {
  /** The plan's code, in the same form as a line's own `planInfo`. */
  PlanInfo: string;
  Price: number | string;
  Data?: string;
  Voice?: string;
  SMS?: string;
}

/** A prepaid plan. The service sends only its name. */
export interface LuloPlanOffer {
  name: string;
}

/** Data for the lines of a family. */
export interface FamilyAddonPack {
  name: string;
  code: string;
  price: number | string;
  /** In GB a month. */
  volume: number | string;
}

/** A change that is paid from airtime or on the bill. Both of its steps send this order. */
export interface PlanChangeOrder {
  isPrepaid: boolean;
  msisdn: string;
  plan: string;
  amount: number | string;
}

/** What a change of a postpaid plan costs, in RM. */
export interface PlanChangeQuotation {
  amountDue: number;
  currentCommitment: number;
  deposit: number;
}

/** What a line must pay before it can become prepaid, in RM. */
export interface DowngradeQuotation {
  OutstandingAmount: number;
  /** Decides whether the user must pay before the change. */
  ActualOutstandingAmount: number;
}

export interface FamilyAddonOrder {
  ProfileId?: string;
  GroupId?: string;
  msisdn: string;
  DataPack: string;
  /** 1 = charged to the line, 2 = paid at the gateway. */
  Method: 1 | 2;
  OrderFrom: string;
  Amount: number | string;
  Remarks: string;
}

/** `Error` = the family service has refused. `Status` is the text for the user. */
export interface FamilyAddonResult {
  Error?: string;
  Status?: string;
}

export interface DowngradeOrder {
  actionKey: number;
  description: string;
  msisdn: string;
  orderFrom: string;
  paymentMethod: 2 | 999;
  userName: string;
  gstAmount: 0;
  orderType: number;
  planInfo?: string;
}

/** Changes of a plan. A true `status` means success; `message` is the text for the user. */
export interface PlanChangeService {
  upgradeDowngradePlanList(request: {
    planCode: null;
  }): Promise<ApiAnswer & { data?: { List?: PlanChangeOffer[] } }>;
  upgradeDowngradeFamilyPlanList(): Promise<
    ApiAnswer & { data?: { DataList?: FamilyAddonPack[] } }
  >;
  /** For prepaid lines. */
  luloPlanList(): Promise<ApiAnswer & { data?: LuloPlanOffer[] }>;
  /** For postpaid lines. */
  luloPrepaidPlanList(): Promise<ApiAnswer & { data?: LuloPlanOffer[] }>;

  luloChangePlanRequest(request: { msisdn: string; planInfo: string }): Promise<ApiAnswer>;
  upgradeDowngradePlanImeChangePlanQuotation(request: {
    msisdn: string;
    planCode: string;
  }): Promise<ApiAnswer & { data?: PlanChangeQuotation }>;

  // A change has two steps. Only the second one carries it out.
  requestUpgradeDowngradePlan(order: PlanChangeOrder): Promise<ApiAnswer>;
  confirmUpgradeDowngradePlan(order: PlanChangeOrder): Promise<ApiAnswer>;
  /** From prepaid to postpaid. */
  COBUpgradeDowngradePlan(order: PlanChangeOrder): Promise<ApiAnswer>;
  COBconfirmUpgradeDowngradePlan(
    order: PlanChangeOrder,
  ): Promise<ApiAnswer & { data?: { status?: number | boolean; message?: string } }>;

  /** `Error` = the family service has refused, with either method. */
  upgradeDowngradePlanFam(
    order: FamilyAddonOrder,
  ): Promise<ApiAnswer & { data?: { FpCreateOrderAddonResult?: FamilyAddonResult } }>;

  downgradeToPrepaidQuotation(request: {
    msisdn: string;
    planInfo?: string;
  }): Promise<ApiAnswer & { data?: DowngradeQuotation }>;
  /** Only for a line that owes nothing. */
  downgradeToPrepaidCreateOrder(order: DowngradeOrder): Promise<ApiAnswer>;
}

export const planChangeApi = service<PlanChangeService>('planchange', AppConfig.apiUrl);
