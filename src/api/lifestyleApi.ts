import { AppConfig } from '#/config/appConfig';
import { LifestylePaths } from '#/config/servicePaths';
import { service } from './client';

/** Where an order of the mini market goes. */
export interface OrderAddress {
  title: string;
  name: string;
  address1: string;
  city: string;
  postcode: string;
  state: string;
  /** With its "+". */
  phone: string;
  isDefault: boolean;
}

export interface OrderProduct {
  name: string;
  price: number;
  quantity: number;
  imageURL?: string;
  merchantName?: string;
  merchantEmail?: string;
  variantName?: string;
  specificationName?: string;
}

/** What waits in the checkout of the mini market, as the person saw it. */
export interface MarketOrderRequest {
  /** In RM. */
  amount: number;
  /** A code acts on the checkout and is part of the amount already. */
  promoCode: null;
  orderAddress: OrderAddress;
  installmentPlanID?: string | number;
  products: OrderProduct[];
}

export interface CheckoutRequest {
  /** The order's. */
  ID: string | number;
  /** Where the payment page leads back to. */
  callbackURL: string;
  paymentType: 'Fpx' | 'CreditCard' | 'Installment';
  username?: string;
  installmentPlanID?: string | number;
}

/** The bill-payment service of the lifestyle market, where orders of the mini market are paid, too. */
export interface LifestyleService {
  /** Learns that a person has signed in. */
  checkpoint(request: { userId: string }): Promise<unknown>;

  createOrder(order: MarketOrderRequest): Promise<{ data?: { ID?: string | number } }>;
  /** The address of the payment page; for instalments, the fields of the form that opens it. */
  postCheckout(
    request: CheckoutRequest,
  ): Promise<{ data?: { url?: string; MERCHANT_TRANID?: string; [field: string]: unknown } }>;
}

export const lifestyleApi = service<LifestyleService>(LifestylePaths, AppConfig.biltroApiUrl);
