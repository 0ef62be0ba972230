import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** Something bought by card or online banking. Each purchase sends the fields that it needs. */
export interface PaymentOrder {
  /** One of `actionCodes`: what is paid for. */
  actionKey: number;
  /** One of `orderType`. */
  orderType?: number;
  /** In ringgit. The service knows what a product costs; a binding or a change of plan has none. */
  amount?: number | string;
  gstAmount?: number;
  currency?: 'MYR';
  orderFrom: string;
  /** The number that the purchase is for. */
  msisdn: string;
  description: string;
  /** 2 = card, 999 = online banking. */
  paymentMethod: 2 | 999;
  /** The same once more, in the order for a change to prepaid. */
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

  // A stored card
  action_type?: 'SC';
  token_id?: string;
}

/** The order for a one-time deal has names of its own. */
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

/** Data for a family that is paid at the gateway. */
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

/** What a dealer pays at the gateway; the service knows it by its reference. */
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
  /** The dealer's own, of the Bexa market. */
  token: string;
  action_type?: 'SC';
  token_id?: string;
}

type Returning<Order> = Order & { returnUrl: string };

export interface PaymentOrderAnswer extends Omit<ApiAnswer, 'message_extra'> {
  /** The gateway page, with 1051. */
  url?: string;
  data?: { message?: string };
  /** Why the order was refused, as plain text. */
  message_extra?: string;
}

/** What the gateway hands back to the return address. */
export interface PaymentResult {
  paymentStatus?: string;
  /** Why nothing was paid, where the gateway says so. */
  message?: string;
  reward?: PurchaseReward;
  /** The game that the payment has won, if it has won one. */
  gameUrl?: string;
  code?: string;
  token?: string;
  /** What the Bexa market's gateway tells besides. */
  RefNo?: string;
  Amount?: string;
  error?: string;
}

/** What a payment may bring with it: a voucher, or else free data. */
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
  /** The line paid for is prepaid: the payment tops it up, else it pays the bill. */
  isPrepaid: boolean;
}

export interface WalletAnswer extends ApiAnswer {
  data?: { message?: string };
  reward?: PurchaseReward;
}

/** A stored payment card; the number is masked. */
export interface SavedCard {
  SavedCardId: string;
  CardNumber: string;
  CardName: string;
  TokenId: string;
}

export interface PaymentService {
  /** 1051 = created; any other answer is a refusal. The gateway leads back to `returnUrl`. */
  ePaymentCreateOrder(order: Returning<PaymentOrder | DealOrder>): Promise<PaymentOrderAnswer>;
  /** The same for a family's data. */
  ePaymentCreateOrderAddon(order: Returning<FamilyAddonPaymentOrder>): Promise<PaymentOrderAnswer>;
  ePaymentCreateOrderFamilyplan(
    order: Returning<FamilyAddonPaymentOrder>,
  ): Promise<PaymentOrderAnswer>;
  /** The same for what a dealer has in the checkout of the Bexa market. */
  ePaymentCreateOrderBexaMarket(order: Returning<BexaPaymentOrder>): Promise<PaymentOrderAnswer>;
  /** The same for someone who has not signed in. */
  ePaymentWithoutLogin(order: Returning<PaymentOrder>): Promise<PaymentOrderAnswer>;
  /** Pays for another line, `tmsisdn`: 8013 = paid, 8014 = failed. */
  WalletToOther(payment: WalletPayment & { tmsisdn: string }): Promise<WalletAnswer>;
  /** Pays for the line itself: 8015 = paid, 8016 = failed. */
  WalletToOWn(payment: WalletPayment): Promise<WalletAnswer>;
  /** Forgets a card: 1 = done, with the text to show. */
  unbindSavedCard(request: { SaveCardId: string }): Promise<ApiAnswer>;
  /** One card or a list of them, with a true `status`. */
  getSavedCards(request: { profile_id?: string }): Promise<
    ApiAnswer & {
      data?: { data?: { SavedCardListResult?: { SavedCardList?: SavedCard | SavedCard[] } } };
    }
  >;
}

export const paymentApi = service<PaymentService>('payment', AppConfig.apiUrl);
