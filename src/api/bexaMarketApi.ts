import { AppConfig } from '#/config/appConfig';
import { BexaApiPaths } from '#/config/servicePaths';
import { type ApiAnswer, service } from './client';
import type {
  CartAnswer,
  ChangeAddress,
  MarketFunctions,
  MarketPage,
  MarketProduct,
  RemoveAddress,
} from './market';

/** The credit that a dealer can spend in place of a payment. */
export interface CreditSummary {
  creditAvailable?: number;
  expiringCredit?: number;
  expiryTime?: string;
}

export interface CreditMovement {
  _id?: string;
  description?: string;
  createdAt?: string;
  /** 1 = in, 2 = out. */
  transactionType?: number;
  creditIn?: number;
  creditOut?: number;
}

interface DealerSession {
  token?: string;
  email?: string;
}

interface DealerSignOn {
  /** A dealer's own sign-in, which needs no session. Returns the session, perhaps in `data`, or a code in `message`. */
  signInDealer(request: {
    dealerId: string;
    password: string;
  }): Promise<ApiAnswer & DealerSession & { data?: DealerSession }>;
}

export interface BexaMarketService extends MarketFunctions, DealerSignOn {
  /** 1302 */
  getFeaturedProducts(request: { limit: number }): Promise<MarketPage<MarketProduct>>;
  /** Newest first: 1315. */
  getLatestProduct(request: { limit: number; page: number }): Promise<MarketPage<MarketProduct>>;
  /** 1171 */
  getProductDetail(request: { slug: string }): Promise<ApiAnswer & { product?: MarketProduct }>;

  /** 1957 or 1998 */
  unselectCartSingleItem(request: { itemId: string }): Promise<ApiAnswer>;
  /** 1948 */
  unselectCartMerchantProducts(request: { merchantEmail: string }): Promise<ApiAnswer>;

  /** The entries that must be paid, minus the dealer's credit if requested: 1426; 1425 = none. */
  getCheckoutItems(request: { useBexaCredit: boolean }): Promise<CartAnswer>;
  /** 2068, 2069, 2091 or 2093, with the reference number for the payment. */
  selectPaymentMethod(request: { code: 'IPAY' }): Promise<ApiAnswer & { RefNo?: string }>;
  /** `status` true = the credit has paid for everything. Otherwise `message` has a code. */
  approveCheckoutWithCredit(request: object): Promise<ApiAnswer>;
  /** Reports the gateway's result of a payment: 2068 = paid. */
  handleIpay88RetrieveOrder(request: {
    RefNo?: string;
    Amount?: string;
    error?: string;
  }): Promise<ApiAnswer>;

  updateAddress: ChangeAddress;
  removeUserAddress: RemoveAddress;

  /** 7401 */
  getTrackingLink(request: { trackingNo: string }): Promise<ApiAnswer & { link?: string }>;
  /** 7203 */
  getCreditInfo(request: object): Promise<ApiAnswer & { result?: CreditSummary }>;
  /** 7400 */
  getCreditTransactions(request: {
    limit: number;
    page: number;
  }): Promise<MarketPage<CreditMovement>>;
}

const { baseUrl } = AppConfig.bexaMarket;

export const bexaMarketApi = service<BexaMarketService>(BexaApiPaths, baseUrl, 'bexaMarket');

/** Carries no token: the refusal of an old one would open the sign-in again, which is already open. */
export const dealerSignOnApi = service<DealerSignOn>(BexaApiPaths, baseUrl, 'nobody');
