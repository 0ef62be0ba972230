import { AppConfig } from '#/config/appConfig';
import type { BillCategory, PaymentState } from '#/config/lifestyle';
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

/** A company that can be paid. Its amounts are whole sen; those of an order are ringgit. */
export interface BillerOperator {
  /** Tells one from the others in a list. */
  name: string;
  pictureURL?: string;
  /** Where there is no other picture. */
  imageURL?: string;
  /** All that it sells; without any it takes what the person types. */
  AllowedPinReloadAmount?: { amountInCents: number }[];
  /** The first one counts. */
  ReloadAmountConstraint?: {
    minimumReloadAmountInCents: number;
    maximumReloadAmountInCents: number;
  }[];
  isPaymentIncludeCents?: boolean;
  maximumTransactionPerDay?: number;
  updateTimeHours?: number;
  updateTimeMinutes?: number;
}

/** A reload or a bill that somebody wants to pay. */
export interface ReloadRequest {
  category: BillCategory;
  method: 'Direct' | 'SoftPin';
  reloadType: string;
  /** By its name. */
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
  /** Of an account. */
  number?: string;
  /** None as long as nobody has tried to pay. */
  status?: 'Completed' | 'Processing' | 'Process Failed' | 'Refunded' | 'Payment Failed';
  createdAt: string;
  details?: string;
  /** The number of the transaction. */
  reference?: string;
  /** What the biller has delivered; a PIN stands here or in `data`. */
  successResponse?: SoftPin & { data?: SoftPin };
}

/** A number that somebody pays for again and again. */
export interface BillerAccount {
  ID: string | number;
  isDefault?: boolean;
  Operator?: BillerOperator;
  number: string;
  /** The holder's. */
  name?: string;
  /** The person's own name for it. */
  billingName?: string;
  category: BillCategory;
}

/** A new account has no `ID` yet. */
export type AccountEntry = Omit<BillerAccount, 'ID' | 'Operator'> & {
  ID?: BillerAccount['ID'];
  /** By its name. */
  operator: string;
};

type Of = Pick<ReloadOrder, 'ID'>;

/** The bill-payment service of the lifestyle market, where orders of the mini market are paid, too. */
export interface LifestyleService {
  /** Learns that a person has signed in. */
  checkpoint(request: { userId: string }): Promise<unknown>;

  getOperator(request: {
    category: BillCategory;
    type: string;
    method: string;
    limit: number;
  }): Promise<{ data?: { items?: BillerOperator[] } }>;

  /** Orders a reload or a PIN of a prepaid number, yet to be paid. */
  reloadPrepaid(request: ReloadRequest): Promise<{ data?: ReloadOrder }>;
  /** The same for a bill. */
  reloadPostpaid(request: ReloadRequest): Promise<{ data?: ReloadOrder }>;
  /** The person's own orders, the newest first; null stands for all. */
  getReload(request: {
    categories: BillCategory | null;
    status: PaymentState | null;
    limit: number;
    page: number;
  }): Promise<{ data?: { items?: ReloadOrder[]; pagination?: { totalPages?: number } } }>;
  getSingleReload(request: Of): Promise<{ data?: ReloadOrder }>;

  /** An empty text stands for all. */
  getAccounts(request: {
    categories: BillCategory | '';
    limit: number;
  }): Promise<{ data?: { items?: BillerAccount[] } }>;
  saveAccount(account: AccountEntry): Promise<{ data?: BillerAccount }>;
  /** Answers with nothing at all once it is gone. */
  deleteFavouriteAccount(request: Of): Promise<unknown>;

  createOrder(order: MarketOrderRequest): Promise<{ data?: { ID?: string | number } }>;
  /** The address of the payment page; for instalments, the fields of the form that opens it. */
  postCheckout(
    request: CheckoutRequest,
  ): Promise<{ data?: { url?: string; MERCHANT_TRANID?: string; [field: string]: unknown } }>;
}

export const lifestyleApi = service<LifestyleService>(LifestylePaths, AppConfig.biltroApiUrl);
