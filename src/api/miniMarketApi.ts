import { AppConfig } from '#/config/appConfig';
import { MarketApiPaths } from '#/config/servicePaths';
import { type ApiAnswer, service } from './client';
import type {
  CartAnswer,
  CartChoice,
  ChangeAddress,
  MarketAddress,
  MarketCart,
  MarketFunctions,
  MarketPage,
  MarketProduct,
  RemoveAddress,
} from './market';

export interface MarketBannerItem {
  src: string;
  isProduct: 'true' | 'false';
  productId?: string;
  /** The merchant's e-mail address. */
  merchantId?: string;
}

export interface HomeBanner {
  /** Object-storage key. */
  image: string;
  /** A route name or a web address. */
  link?: string;
}

export interface RecommendationEntry {
  /** 1 = a market product, 2 = the Bexa market, 3 = not for the home screen. */
  type: number;
  tileImage: string;
  tileName: string;
  amount: number | string;
  productDetails?: MarketProduct;
}

export interface RecentSearchEntry {
  _id: string;
  searchString: string;
}

export interface MarketCategory {
  slug: string;
  /** Only the first name is shown. */
  name: { value: string }[];
  icon?: { src?: string };
}

/** How often each number of stars was given. The keys end with that number. */
export interface ProductRatingSummary {
  totalRatings?: number;
  productRating?: Record<string, number>;
  purchaseCount?: number;
}

/** A chat between a buyer and a merchant about a product. */
export interface MarketChat {
  slug: string;
  productId: string;
  productName?: string;
  /** Only the last picture is shown. */
  imageProduct?: { src?: string }[];
  emailSeller: string;
  emailBuyer: string;
  displayNameSeller?: string;
  updatedAt?: string;
}

export interface MarketChatMessage {
  _id: string;
  message: string;
  createdAt: string;
  /** 1 = the buyer. */
  senderRole: number;
}

export interface MarketComplaint {
  _id: string;
  /** The id of the purchase. */
  transactionSlug: string;
  complainTopic: string;
  productName?: string;
  specificationName?: string;
  productImage?: string;
  createdAt: string;
  processedByMerchant?: boolean;
}

export interface ComplaintReply {
  /** The writer's e-mail address. */
  addedBy: string;
  complainMessage: string;
  createdAt: string;
}

/** A purchase that is paid in instalments. Amounts are in RM, but those of `paymentTable` in sen. */
export interface PaymentPlan {
  checkout?: {
    deliveryAddress?: MarketAddress;
    subTotal?: number | string;
    discount?: number | string;
    deliveryCost?: number | string;
    total?: number | string;
  };
  paymentTable?: { amount: number; dueDate: string }[];
}

type Paged = { page: number; limit: number };
type ProductAnswer = ApiAnswer & { product?: MarketProduct };

export interface MiniMarketService extends MarketFunctions {
  /** The banners on the home screen of the super app: 8084. */
  getAllBanners(request: { role: 1 }): Promise<ApiAnswer & { record?: { docs?: HomeBanner[] } }>;
  /** 8702 */
  getAllRecommendations(): Promise<ApiAnswer & { list?: { docs?: RecommendationEntry[] } }>;
  /** The banners of the market: 1513; 1138 = none. */
  getBanner(request: {
    role: 1;
  }): Promise<ApiAnswer & { bannerJSON?: { items?: MarketBannerItem[] } }>;
  /** 1097; 1117 = none. */
  getPromotions(request: {
    limit: number;
  }): Promise<ApiAnswer & { promotion?: { docs?: { asset?: { src?: string } }[] } }>;

  /** 1061 */
  miniMarketCategories(): Promise<ApiAnswer & { menu?: MarketCategory[] }>;
  /** All as `categories`: 1308; a page of them as `result`: 1302. */
  getAllFeaturedCategories(
    request: Partial<Paged>,
  ): Promise<MarketPage<MarketCategory> & { categories?: MarketCategory[] }>;

  /** The products on the market's front page: 1302. */
  getFeaturedProducts(): Promise<MarketPage<MarketProduct>>;
  /** The products of a category, or a page of all: 1302. */
  getAllFeaturedProducts(
    request: Partial<Paged> & { category?: string | null },
  ): Promise<MarketPage<MarketProduct>>;
  /** 1315 */
  getLatestProducts(
    request: Paged & { category: string | null },
  ): Promise<MarketPage<MarketProduct>>;
  /** Free (0) or paid products (1): 1065 with a category, 1315 without. */
  getFreeAndPaidProducts(
    request: Paged & { type: 0 | 1; category?: string },
  ): Promise<MarketPage<MarketProduct>>;
  /** 1302 */
  getFeaturedServices(request: Paged): Promise<MarketPage<MarketProduct>>;
  /** 1564; 1536 = nothing is on sale. */
  getFlashSale(request: Paged & { role: 1 }): Promise<MarketPage<MarketProduct>>;
  /** 1068 */
  getMerchantProducts(request: {
    merchant: string;
    page: number;
  }): Promise<MarketPage<MarketProduct>>;
  /** The user's favourite products. No fixed code means success. */
  favoriteProductList(request: Paged): Promise<MarketPage<MarketProduct>>;

  /** 1171 */
  miniMarketProductDetail(request: { slug: string }): Promise<ProductAnswer>;
  /** 1171 */
  getServiceDetail(request: { slug: string }): Promise<ProductAnswer>;
  /** Has no code. */
  productRatingDetail(request: {
    slug: string;
  }): Promise<ApiAnswer & { productRatingDetails?: ProductRatingSummary }>;

  /** The user's latest searches: 8489. */
  superAppRecentSearch(): Promise<ApiAnswer & { result?: { docs?: RecentSearchEntry[] } }>;
  /** What other users search for. `_id` is the phrase itself: 8489. */
  superAppTrendingSearch(): Promise<ApiAnswer & { result?: { _id: string }[] }>;
  /** 8491 */
  storeRecentSearch(request: { searchName: string }): Promise<ApiAnswer>;
  /** 8492 */
  removeRecentSearch(request: { searchName: string }): Promise<ApiAnswer>;
  /** 8493 */
  removeAllRecentSearch(): Promise<ApiAnswer>;

  /** 1933; 1411 = the user has no address. */
  addServiceToCart(request: CartChoice): Promise<ApiAnswer>;
  /** 1957 or 1998 */
  unSelectCartSingleItem(request: { itemId: string }): Promise<ApiAnswer>;
  /** 1948, also for the next two functions. */
  unSelectCartMerchantProducts(request: { merchantEmail: string }): Promise<ApiAnswer>;
  selectCartMerchantServices(request: { merchantEmail: string }): Promise<ApiAnswer>;
  unSelectCartMerchantServices(request: { merchantEmail: string }): Promise<ApiAnswer>;

  /** The entries that must be paid: 1426. Any other code: there are none. */
  getCheckoutItems(): Promise<CartAnswer>;
  /** HTTP 409 while the cart has selected entries. */
  changeAddressInCheckout(request: { addressId: string; cartId: string }): Promise<ApiAnswer>;
  /** No fixed result code means success, here and in the next function. The checkout says whether a promo code applies. */
  applyPromoCode(request: { promoCode: string }): Promise<ApiAnswer>;
  removePromoCode(code: Pick<MarketCart, 'promoCodeId' | 'promoCode'>): Promise<ApiAnswer>;
  /** Places the order, which is then paid in instalments: 7401. */
  checkoutBnpl(request: object): Promise<ApiAnswer>;
  /** 7410 */
  getBnplPayment(request: object): Promise<ApiAnswer & PaymentPlan>;

  UpdateAddress: ChangeAddress;
  RemoveUserAddress: RemoveAddress;

  /** 1815 */
  getComplains(request: { seller: false; page?: number }): Promise<MarketPage<MarketComplaint>>;
  /** 1815 */
  getComplainReply(request: {
    complainId: string;
    page?: number;
  }): Promise<MarketPage<ComplaintReply>>;
  /** No fixed result code means success. The replies tell whether this one has arrived. */
  replyComplain(request: { transactionId: string; complainMessage: string }): Promise<ApiAnswer>;

  /** The chat that was changed last comes first: 2103. */
  getBuyerChats(request: { page: number }): Promise<MarketPage<MarketChat>>;
  /** 2124; 2123 = no messages yet. */
  getChatListItem(request: {
    productId: string;
    merchantEmail: string;
    buyerEmail: string;
  }): Promise<ApiAnswer & { chat?: MarketChat }>;
  /** Newest first: 2113. */
  getChatItems(request: { chatId: string; page: number }): Promise<MarketPage<MarketChatMessage>>;
  /** `slug` is the product's: 2107. */
  addChatAndChatItem(request: {
    message: string;
    slug: string;
    emailBuyer: string;
  }): Promise<ApiAnswer>;
}

export const miniMarketApi = service<MiniMarketService>(
  MarketApiPaths,
  AppConfig.minimarket.baseUrl,
  'miniMarket',
);
