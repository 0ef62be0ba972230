import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

export interface PromoCodeEntry {
  description: string;
  itemcode: string;
}

/** A pack of data that is added to a line. */
export interface AddOnProduct {
  code: string;
  /** Shown unchanged. */
  volume: string;
  /** In RM. */
  price: number | string;
}

/** Data that is paid with loyalty points. */
export interface LoyaltyAddOn {
  itemcode: string;
  pointrequired: number;
}

/** Data that is renewed each week or month. */
export interface DataSubscriptionProduct {
  code: string;
  price: number;
  /** In MB. */
  volume?: number;
  BasicInternet?: boolean;
  /** In MB. */
  BiVolume?: number;
  AirtimeOnly?: boolean;
  AutoRenew?: boolean;
}

/** A deal for a new line. */
export interface WelcomeDealOffer {
  spCode: string;
  Price: number | string;
  /** What the deal contains, as texts. */
  Counter?: string[];
}

export interface OneTimeDealOffer {
  id: string;
  name: string;
  description?: string;
  price: number | string;
  /** `data` is 0 for a deal without data. */
  deal?: { data?: number };
}

export interface AddOnPurchaseRecord {
  prodCode: string;
  /** Date, blank, time. */
  transOn: string;
  /** In MB. */
  Data: number;
  amount: number;
}

export interface DataBuffetTopUp {
  yearmonth: string;
  /** "20GB" */
  volume: string;
  addOn: string;
}

interface OfLine {
  msisdn: string;
}

/** Data that is paid from the airtime of a prepaid line, or added to the bill of a postpaid one. */
export interface DataPurchase extends OfLine {
  /** The service always charges the price of the pack. */
  amount: number | string;
  currency: 'MYR';
  description: string;
  /** The code of the pack. */
  dataPack: string;
  subName?: string;
}

type List<Row> = Promise<ApiAnswer & { data?: { DataList?: Row[] } }>;
type Bought = Promise<
  ApiAnswer & { data?: { status?: boolean | number; message?: string; game_url?: string } }
>;

/** Data for a line: the products and their purchase. A true `status` means success, unless stated otherwise. */
export interface DataPlanService {
  /** "success" with a true `status` = the promo codes of the market. */
  getKestrelPackageList(): Promise<{ message: string; status: boolean; data?: PromoCodeEntry[] }>;

  dataPrepaidAddOnProductList(request: OfLine): List<AddOnProduct>;
  dataPostpaidAddOnProductList(): List<AddOnProduct>;
  /** Data for the day. */
  dataGetGrmProductList(): List<AddOnProduct>;
  dataAddOnListLoyaltyPoint(): Promise<ApiAnswer & { data?: LoyaltyAddOn[] }>;
  /** "success" with a true `status`. The spelling is the service's own. */
  dataSusbcriptionProductList(request: OfLine): List<DataSubscriptionProduct>;
  welcomeDealsGetList(request: OfLine): Promise<ApiAnswer & { data?: WelcomeDealOffer[] }>;
  /** 15007 with a true `status`. */
  oneTimeDealList(request: {
    user_id?: string;
  }): Promise<ApiAnswer & { data?: OneTimeDealOffer[] }>;

  /** 8011 = bought, from the airtime of the line. */
  dataPrepaidPurchase(request: DataPurchase): Bought;
  /** Bought on the bill of the line. */
  dataPostpaidPurchase(request: DataPurchase & { purchaseUsing: 'airtime' }): Bought;
  /** `message` is the text for the user. */
  dataRedeemDataWithLoyaltyPoint(
    request: OfLine & { itemcode: string; sourcefrom: string },
  ): Promise<ApiAnswer>;
  /** 8661 = bought, 8660 = refused. */
  addWelcomeDeal(
    request: OfLine & { planCode: string; amount: number | string },
  ): Promise<ApiAnswer & { data?: { message?: string } }>;
  /** 24345 with the inner `status` 1 = the line may take this much more data. */
  validateMaxData(
    request: OfLine & { access_token?: string; data: number; is_prepaid: 0 | 1 },
  ): Promise<ApiAnswer & { data?: { status?: number; message?: string } }>;

  /** "No Record Found" = nothing was bought yet. */
  dataPurchaseHistoryList(request: OfLine): Promise<ApiAnswer & { data?: AddOnPurchaseRecord[] }>;
  dataBuffetHistory(
    request: OfLine,
  ): Promise<ApiAnswer & { data?: { history?: DataBuffetTopUp[]; infoUpdated?: string } }>;

  /** Ends the data subscription of a line. */
  dataUnsubscribe(request: OfLine): Promise<ApiAnswer>;
}

export const dataPlanApi = service<DataPlanService>('dataplan', AppConfig.apiUrl);
