import { AppConfig } from '#/config/appConfig';
import type { BillCategory, PaymentState } from '#/config/lifestyle';
import { LifestylePaths } from '#/config/servicePaths';
import { type ApiAnswer, service } from './client';

/** A refusal has words, and no `data`. */
type Answer<Data> = ApiAnswer & { data?: Data };

/** The delivery address of an order in the mini market. */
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

/** The contents of the mini market's checkout, as the user saw them. */
export interface MarketOrderRequest {
  /** In RM. */
  amount: number;
  /** A promo code is applied in the checkout, so `amount` already includes it. */
  promoCode: null;
  orderAddress: OrderAddress;
  installmentPlanID?: string | number;
  products: OrderProduct[];
}

export interface CheckoutRequest {
  /** The order's id. */
  ID: string | number;
  /** The address to which the payment page returns. */
  callbackURL: string;
  paymentType: 'Fpx' | 'CreditCard' | 'Installment';
  username?: string;
  installmentPlanID?: string | number;
}

/** A company that can be paid. Its amounts are in whole sen, those of an order in ringgit. */
export interface BillerOperator {
  /** Unique within a list. */
  name: string;
  pictureURL?: string;
  /** Used when there is no `pictureURL`. */
  imageURL?: string;
  /** The only amounts that it sells. When there are none, the user types an amount. */
  AllowedPinReloadAmount?: { amountInCents: number }[];
  /** Only the first entry counts. */
  ReloadAmountConstraint?: {
    minimumReloadAmountInCents: number;
    maximumReloadAmountInCents: number;
  }[];
  isPaymentIncludeCents?: boolean;
  maximumTransactionPerDay?: number;
  updateTimeHours?: number;
  updateTimeMinutes?: number;
}

/** A reload or a bill that the user wants to pay. */
export interface ReloadRequest {
  category: BillCategory;
  method: 'Direct' | 'SoftPin';
  reloadType: string;
  /** The operator's `name`. */
  operator: string;
  /** In RM. */
  amount: number;
  phoneNumber?: string;
  accountNumber?: string;
}

interface SoftPin {
  pin_data?: { pin?: string; pin_use_instructions?: string };
}

export interface ReloadOrder {
  ID: string | number;
  category: BillCategory;
  type?: string;
  operator?: BillerOperator;
  /** In RM. */
  amount: number | string;
  phone?: string;
  /** The number of an account. */
  number?: string;
  /** A new order is "Processing", although it has not been paid yet. */
  status?: 'Completed' | 'Processing' | 'Process Failed' | 'Refunded' | 'Payment Failed';
  createdAt: string;
  details?: string;
  /** The number of the transaction. It may be there before the order is paid. */
  reference?: string;
  /** What the biller has delivered. A PIN is either here or in `data`. */
  successResponse?: SoftPin & { data?: SoftPin };
}

/** A number that the user pays for regularly. */
export interface BillerAccount {
  ID: string | number;
  isDefault?: boolean;
  Operator?: BillerOperator;
  number: string;
  /** The holder's name. */
  name?: string;
  /** The user's own name for the account. */
  billingName?: string;
  category: BillCategory;
}

/** A new account has no `ID` yet. */
export type AccountEntry = Omit<BillerAccount, 'ID' | 'Operator'> & {
  ID?: BillerAccount['ID'];
  /** The operator's `name`. */
  operator: string;
};

type Of = Pick<ReloadOrder, 'ID'>;

/** The bill-payment service of the lifestyle market. Orders of the mini market are also paid here. */
export interface LifestyleService {
  /** Registers a user who has signed in. */
  checkpoint(request: { userId: string; token?: string }): Promise<unknown>;

  getOperator(request: {
    category: BillCategory;
    type: string;
    method: string;
    limit: number;
  }): Promise<{ data?: { items?: BillerOperator[] } }>;

  /** Orders a reload or a PIN for a prepaid number. It must still be paid. */
  reloadPrepaid(request: ReloadRequest): Promise<Answer<ReloadOrder>>;
  /** The same for a bill. */
  reloadPostpaid(request: ReloadRequest): Promise<Answer<ReloadOrder>>;
  /** The user's own orders, newest first. Null means all. */
  getReload(request: {
    categories: BillCategory | null;
    status: PaymentState | null;
    limit: number;
    page: number;
  }): Promise<{ data?: { items?: ReloadOrder[]; pagination?: { totalPages?: number } } }>;
  getSingleReload(request: Of): Promise<Answer<ReloadOrder>>;

  /** An empty text means all. */
  getAccounts(request: {
    categories: BillCategory | '';
    limit: number;
  }): Promise<{ data?: { items?: BillerAccount[] } }>;
  saveAccount(account: AccountEntry): Promise<{ data?: BillerAccount }>;
  /** The answer is empty when the account has been removed. */
  deleteFavouriteAccount(request: Of): Promise<unknown>;

  createOrder(order: MarketOrderRequest): Promise<Answer<{ ID?: string | number }>>;
  /** The address of the payment page; for instalments, the fields of the form that opens it. */
  postCheckout(
    request: CheckoutRequest,
  ): Promise<Answer<{ url?: string; MERCHANT_TRANID?: string; [field: string]: unknown }>>;
}

export const lifestyleApi = service<LifestyleService>(LifestylePaths, AppConfig.biltroApiUrl);
