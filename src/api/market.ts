import type { ApiAnswer } from './client';

/** What the two markets have in common: their records, and the functions that go by the same name. */

/** The mini market is for everybody, the Bexa market for dealers. */
export type Market = 'miniMarket' | 'bexaMarket';

/** A text of digits at times. */
type Count = number | string;

/** A page of a list, counted from 1. */
export type MarketPage<Row> = ApiAnswer & {
  /** `total` counts the rows of all pages. */
  result?: { docs?: Row[]; page?: Count; pages?: Count; total?: Count };
};

export interface ProductPrice {
  /** Before the discount. */
  figure: number;
  /** "MYR" */
  unit: string;
  discountPercent?: number;
}

interface MarketPicture {
  src?: string;
}

/** A variant: its pictures, and how many there are of each specification. */
export interface ProductColor {
  slug: string;
  name: string;
  icon?: { link?: string; assets?: MarketPicture[] };
  specQuantity?: { specificationId: string; quantity: number }[];
}

export interface ProductSpecification {
  id: string;
  name: string;
  /** The last one is charged, the first of the first specification stands for the product. */
  price?: ProductPrice[];
}

export interface ProductOutlet {
  ImageUri?: string;
}

/** A product or a service. Lists and the product's own page hold different parts of it. */
export interface MarketProduct {
  slug: string;
  name: string;
  /** True for a service. */
  requiresInstallation?: boolean;

  // In lists
  createdAt?: string;
  color?: { icon?: { asset?: MarketPicture; link?: string } }[];
  price?: ProductPrice[];

  // On its own page
  _id?: string;
  /** The e-mail address of the merchant, by which the markets name one. */
  parent?: string;
  colors?: ProductColor[];
  specifications?: ProductSpecification[];
  productDetails?: { summary?: string; details?: string }[];
  /** The shops that have it; neither market names any yet. */
  outlets?: ProductOutlet[];
  /** What a dealer saves by the number bought, the smallest number first. */
  discounts?: { quantity: number; discount: number }[];
}

/** A delivery address. */
export interface MarketAddress {
  _id: string;
  /** The one that orders go to unless the person says otherwise. */
  main?: boolean;
  title?: string;
  /** Whom the parcel is for. */
  nickname?: string;
  /** With the country code, without "+". */
  phone?: Count;
  address?: string;
  postalCode?: Count;
  cityId?: string;
  cityName?: string;
  provinceId?: string;
  provinceName?: string;
  countryCode?: string;
  lat?: number;
  lng?: number;
  headQuarter?: unknown;
}

export interface MarketUser {
  email?: string;
  name?: string;
  msisdn?: string;
  displayName?: string;
  /** The slugs of products. */
  favoritesProducts?: string[];
  locations?: MarketAddress[];
}

/** Of each list the last entry counts. */
export interface MarketMerchant {
  name: string;
  image?: string;
  assets?: MarketPicture[];
  locations?: Pick<MarketAddress, 'address' | 'cityName' | 'provinceName' | 'postalCode'>[];
  description?: { description?: string }[];
}

export interface MarketReview {
  _id?: string;
  reviewer?: string;
  rating?: number;
  comment?: string;
  createdAt?: string;
}

/** A product in one colour and one specification, in a cart or a checkout. */
export interface CartItem {
  _id: string;
  cartId: string;
  /** The product's slug. */
  productId: string;
  productName: string;
  productImage?: string;
  colorName?: string;
  colorId?: string;
  specificationName?: string;
  specificationId?: string;
  merchantName?: string;
  merchantEmail?: string;
  currencyUnit?: string;
  priceBeforeDiscount: number;
  priceAfterDiscount: number;
  totalItemPrice?: Count;
  totalItemSubtotal?: number;
  /** In per cent, in the cart and in the checkout of the Bexa market. */
  directDiscount?: number;
  discount?: number;
  deliveryCost?: Count;
  quantity: number;
  stock: number;
  /** The most that one entry may hold; 0 means no limit. */
  singleCartEntry?: number;
  selected?: boolean;
  requiresInstallation?: boolean;
  createdAt?: string;
}

export interface MerchantCartGroup {
  merchant: {
    _id: string;
    merchantName?: string;
    merchantEmail: string;
    shippingFees?: number;
    merchantProductsCount?: number;
  };
  itemsJson?: CartItem[];
  fixedServiceSchedule?: string;
}

/** A cart, or what waits to be paid. */
export interface MarketCart {
  _id?: string;
  totalItems?: number;
  productsItems?: number;
  servicesItems?: number;
  /** Something waits in the checkout. */
  checkedOut?: boolean;
  merchantProducts?: Record<string, MerchantCartGroup>;
  merchantServices?: Record<string, MerchantCartGroup>;
  deliveryAddress?: MarketAddress;
  email?: string;

  // In the mini market
  promoApplied?: boolean;
  promoCode?: string;
  promoCodeId?: string;
  promoDiscount?: number;

  // In the Bexa market, which adds up itself
  productsTotal?: Count;
  productsSubTotal?: Count;
  cartSelectedItems?: number;
  discount?: number;
  deliveryCost?: number;
  totalPayment?: number;
  bexaCredit?: number;
  bexaCreditBalance?: number;
  useBexaCredit?: boolean;
}

export type CartAnswer = ApiAnswer & { cartJson?: MarketCart };

/** What somebody puts into a cart. */
export interface CartChoice {
  slug: string;
  currency: string;
  quantity: number;
  colorSlug: string;
  specificationId: string;
}

export interface OrderLine {
  /** Names the line when it is cancelled or received. */
  _id: string;
  productId: string;
  productName: string;
  productImage?: string;
  quantity: number;
  colorName?: string;
  colorId?: string;
  specificationName?: string;
  specificationId?: string;
  currencyUnit?: string;
  merchantEmail: string;
  /** False while the buyer may still review the product. */
  isReviewed?: boolean;
  refundStatus?: unknown;
}

/** What somebody has bought of one merchant. */
export interface MarketOrder {
  orderId: string;
  consignmentNumber?: string;
  createdAt: string;
  /** 0 = placed, 1 = cancelled, 2 = on its way, 3 = received. */
  shippingStatus: ShippingStatus;
  merchantName?: string;
  merchantEmail?: string;
  buyerName?: string;
  deliveryAddress?: MarketAddress;
  total?: number;
  subTotal?: number;
  deliveryCostTotal?: number;
  details?: OrderLine[];
}
export type ShippingStatus = 0 | 1 | 2 | 3;

export interface Province {
  provinceId: string;
  provinceName: string;
}

export interface City {
  cityId: string;
  cityName: string;
}

/** The form of a new address. */
export type NewAddress = Omit<MarketAddress, '_id' | 'title' | 'nickname' | 'headQuarter'>;

export interface Review {
  /** The slug of the product. */
  productSlug: string;
  rating: number;
  comment: string;
  is_masked: boolean;
}

/** The functions that both markets answer in the same way. The codes are those of a success. */
export interface MarketFunctions {
  /** No code. */
  getUserDetails(request: { user: '' }): Promise<ApiAnswer & { user?: MarketUser }>;
  /** No code. */
  getMerchantDetail(request: { email: string }): Promise<ApiAnswer & { merchant?: MarketMerchant }>;
  /** 1175; 1173 without a phrase. */
  searchIntellisense(request: {
    searchPhrase: string;
    page: number;
  }): Promise<MarketPage<{ searchString: string }>>;
  /** 1175; 1174 when nothing is found. */
  searchProducts(request: {
    searchPhrase: string;
    page: number;
    limit?: number;
    category?: string | null;
  }): Promise<MarketPage<MarketProduct>>;
  /** 1079; the name of the field notwithstanding, it takes the product's `_id`. */
  getProductReview(request: {
    productSlug: string;
    page?: number;
    limit?: number;
  }): Promise<MarketPage<MarketReview>>;
  /** 1074, or 1220 when it is one already. */
  addFavoriteProduct(request: { productId: string }): Promise<ApiAnswer>;
  /** 1077, or 1226 when it is none. */
  removeFavoriteProduct(request: { productId: string }): Promise<ApiAnswer>;

  /** 1426; 1425 for an empty cart. */
  getCart(request: object): Promise<CartAnswer>;
  /** 1420; 1411 when the person has no address. */
  addProductToCart(request: CartChoice): Promise<ApiAnswer>;
  /** 1961 */
  removeCartItem(request: { itemId: string }): Promise<ApiAnswer>;
  /** 1436 */
  cartItemIncreaseQuantity(request: { itemId: string }): Promise<ApiAnswer>;
  /** 1436 */
  cartItemDecreaseQuantity(request: { itemId: string }): Promise<ApiAnswer>;
  /** 1943 */
  selectCartSingleItem(request: { itemId: string }): Promise<ApiAnswer>;
  /** 1948 */
  selectCartMerchantProducts(request: { merchantEmail: string }): Promise<ApiAnswer>;
  /** 1953 */
  selectCartAllItems(request: { cartId: string }): Promise<ApiAnswer>;
  /** The selected products (1) or services (2) wait to be paid: 1930; 1424 when others do already. */
  checkoutCartSelectedItems(request: { selection: 1 | 2 }): Promise<ApiAnswer>;
  /** They go back into the cart: 1970. */
  cancelCheckoutCart(request: object): Promise<ApiAnswer>;

  /** 1726 */
  getOrderHistory(request: {
    shippingStatus: ShippingStatus;
    limit: number;
    page: number;
  }): Promise<MarketPage<MarketOrder>>;
  /** Takes the `_id` of an order's line: 2148. */
  cancelOrder(request: { orderId: string }): Promise<ApiAnswer>;
  /** The parcel has come; takes the `_id` of an order's line: 2314. */
  completeWholeOrderByUser(request: { orderId: string; merchantEmail: string }): Promise<ApiAnswer>;
  /** 1054 */
  addReview(request: Review): Promise<ApiAnswer>;
  /** 1803 */
  addComplain(request: {
    transactionId: string;
    complainTopic: string;
    complainMessage: string;
  }): Promise<ApiAnswer>;

  /** 1412; 1411 when there is none. */
  getDefaultAddress(request: { user?: string }): Promise<ApiAnswer & { location?: MarketAddress }>;
  /** 1670 */
  getAllProvinces(request: object): Promise<ApiAnswer & { provinces?: Province[] }>;
  /** 1682 */
  getCitiesByProvinceId(request: { provinceId: string }): Promise<ApiAnswer & { cities?: City[] }>;
  /** 1024 */
  addUserAddress(request: NewAddress): Promise<ApiAnswer>;
  /** 1024 */
  changeDefaultAddress(request: { oldDefault?: string; newDefault: string }): Promise<ApiAnswer>;
}

/** How an address is changed; each market has its own name for it. */
export type ChangeAddress = (
  request: Omit<MarketAddress, '_id' | 'main' | 'title' | 'nickname'> & { addressId: string },
) => Promise<ApiAnswer>;
export type RemoveAddress = (request: { locationSlug: string }) => Promise<ApiAnswer>;
