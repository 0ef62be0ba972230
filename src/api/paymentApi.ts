import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** A purchase by card or online banking. Each kind of purchase sends only the fields that it needs. */
export interface PaymentOrder {
  /** What is paid for: one of `actionCodes`. */
  actionKey: number;
  /** One of `orderType`. */
  orderType?: number;
  /** In ringgit. The service knows the price of a product. To save a card or change a plan, no amount is sent. */
  amount?: number | string;
  gstAmount?: number;
  currency?: 'MYR';
  orderFrom: string;
  /** The number that the purchase is for. */
  msisdn: string;
  description: string;
  /** 2 = card, 999 = online banking. */
  paymentMethod: 2 | 999;
  /** The same value again, only in the order for a change to prepaid. */
  paymentMethods?: 2 | 999;
  userName?: string;
  email?: string;
  autoDebit?: boolean | number;

  // Season passes
  quantity?: number;
  idProduct?: string;
  isHappyHour?: 0 | 1;
  // Data and plans
  dataPack?: string;
  isGmr?: boolean | number;
  planCode?: string;
  // Soft PINs
  digitalSoftpin?: boolean;
  softpinCategory?: number | string;
  softpinQty?: number;

  // A saved card
  action_type?: 'SC';
  token_id?: string;
}

/** The order for a one-time deal. Its fields have other names. */
export interface DealOrder {
  access_token?: string;
  action: number;
  currency: 'MYR';
  deal: string;
  desc: string;
  digital_softpin: true;
  gst_amount: 0;
  msisdn: string;
  order_type: number;
  payment_method: 2 | 999;
  profile_id?: string;
  user?: string;
  action_type?: 'SC';
  token_id?: string;
}

/** An order for a family's data, paid at the gateway. */
export interface FamilyAddonPaymentOrder {
  ProfileId?: string;
  GroupId?: string;
  msisdn: string;
  /** The name of the pack. */
  DataPack: string;
  Method: 2;
  OrderFrom: string;
  Amount: number | string;
  Remarks: string;
  actionKey: number;
  OrderType: number;
  paymentMethod: 2 | 999;
  gstAmount: 0;
}

/** A dealer's payment at the gateway. The service finds the purchase by `referanceNo`. */
export interface BexaPaymentOrder {
  actionKey: 54;
  /** "1012.50" */
  amount: string;
  currency: 'MYR';
  orderFrom: string;
  paymentMethod: 2 | 999;
  description: string;
  referanceNo: string;
  msisdn?: string;
  userName?: string;
  email?: string;
  /** The dealer's own token for the Bexa market. */
  token: string;
  action_type?: 'SC';
  token_id?: string;
}

type Returning<Order> = Order & { returnUrl: string };

export interface PaymentOrderAnswer extends Omit<ApiAnswer, 'message_extra'> {
  /** The address of the gateway page, with 1051. */
  url?: string;
  data?: { message?: string };
  /** Why the order was refused, as plain text. */
  message_extra?: string;
}

/** The result that the gateway sends to the return address. */
export interface PaymentResult {
  paymentStatus?: string;
  /** Why nothing was paid, if the gateway sends a reason. */
  message?: string;
  reward?: PurchaseReward;
  /** The game that the payment has won, if any. */
  gameUrl?: string;
  code?: string;
  token?: string;
  /** Further fields of the Bexa market's gateway. */
  RefNo?: string;
  Amount?: string;
  error?: string;
}

/** The reward that can come with a payment: a voucher, or free data. */
export interface PurchaseReward {
  is_voucher?: boolean;
  /** In MB. */
  value?: { data?: number };
}

export interface WalletPayment {
  /** The line whose e-wallet pays. */
  msisdn: string;
  amount: number;
  currency: 'MYR';
  description: string;
  subName?: string;
  /** True = the payment tops up a prepaid line. False = it pays a bill. */
  isPrepaid: boolean;
}

export interface WalletAnswer extends ApiAnswer {
  data?: { message?: string };
  reward?: PurchaseReward;
}

/** A saved payment card. Its number is masked. */
export interface SavedCard {
  SavedCardId: string;
  CardNumber: string;
  CardName: string;
  TokenId: string;
}

export interface PaymentService {
  /** 1051 = created. Any other answer is a refusal. The gateway returns to `returnUrl`. */
  ePaymentCreateOrder(order: Returning<PaymentOrder | DealOrder>): Promise<PaymentOrderAnswer>;
  /** The same for a family's data. */
  ePaymentCreateOrderAddon(order: Returning<FamilyAddonPaymentOrder>): Promise<PaymentOrderAnswer>;
  ePaymentCreateOrderFamilyplan(
    order: Returning<FamilyAddonPaymentOrder>,
  ): Promise<PaymentOrderAnswer>;
  /** The same for a dealer's checkout in the Bexa market. */
  ePaymentCreateOrderBexaMarket(order: Returning<BexaPaymentOrder>): Promise<PaymentOrderAnswer>;
  /** The same for a user who has not signed in. */
  ePaymentWithoutLogin(order: Returning<PaymentOrder>): Promise<PaymentOrderAnswer>;
  /** Pays for another line, `tmsisdn`: 8013 = paid, 8014 = failed. */
  WalletToOther(payment: WalletPayment & { tmsisdn: string }): Promise<WalletAnswer>;
  /** Pays for the line itself: 8015 = paid, 8016 = failed. */
  WalletToOWn(payment: WalletPayment): Promise<WalletAnswer>;
  /** Removes a saved card: 1 = done, with the text to show. */
  unbindSavedCard(request: { SaveCardId: string }): Promise<ApiAnswer>;
  /** One card or a list of cards, with a true `status`. */
  getSavedCards(request: { access_token?: string; profile_id?: string }): Promise<
    ApiAnswer & {
      data?: { data?: { SavedCardListResult?: { SavedCardList?: SavedCard | SavedCard[] } } };
    }
  >;
}

export const paymentApi = service<PaymentService>('payment', AppConfig.apiUrl);
