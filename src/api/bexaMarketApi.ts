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

/** What a dealer can spend without paying. */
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

export interface BexaMarketService extends MarketFunctions {
  /** A dealer's own sign-in, which needs no session. A token, or a code as `message`. */
  signInDealer(request: {
    dealerId: string;
    password: string;
  }): Promise<ApiAnswer & { token?: string; email?: string }>;

  /** 1302 */
  getFeaturedProducts(request: { limit: number }): Promise<MarketPage<MarketProduct>>;
  /** The newest first: 1315. */
  getLatestProduct(request: { limit: number; page: number }): Promise<MarketPage<MarketProduct>>;
  /** 1171 */
  getProductDetail(request: { slug: string }): Promise<ApiAnswer & { product?: MarketProduct }>;

  /** 1957 or 1998 */
  unselectCartSingleItem(request: { itemId: string }): Promise<ApiAnswer>;
  /** 1948 */
  unselectCartMerchantProducts(request: { merchantEmail: string }): Promise<ApiAnswer>;

  /** What waits to be paid, with the dealer's credit taken off when asked: 1426; 1425 when nothing does. */
  getCheckoutItems(request: { useBexaCredit: boolean }): Promise<CartAnswer>;
  /** 2068, 2069, 2091 or 2093, with the number under which the checkout is paid. */
  selectPaymentMethod(request: { code: 'IPAY' }): Promise<ApiAnswer & { RefNo?: string }>;
  /** `status` true = the credit has paid for all; otherwise a code. */
  approveCheckoutWithCredit(request: object): Promise<ApiAnswer>;
  /** Tells what the gateway has said of a payment: 2068 = it is paid. */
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

export const bexaMarketApi = service<BexaMarketService>(
  BexaApiPaths,
  AppConfig.bexaMarket.baseUrl,
  'bexaMarket',
);
