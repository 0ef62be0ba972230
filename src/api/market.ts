import type { ApiAnswer } from './client';

/** What the two markets share: their records, and the functions that have the same name in both. */

/** The mini market is for everybody, the Bexa market for dealers. */
export type Market = 'miniMarket' | 'bexaMarket';

/** Some numbers are sent as text. */
type Count = number | string;

/** The id of a state or a city. It goes back to the market in the form in which it came. */
export type PlaceId = number | string;

/** A page of a list, counted from 1. */
export type MarketPage<Row> = ApiAnswer & {
  /** `total` counts the rows of all pages. */
  result?: { docs?: Row[]; page?: Count; pages?: Count; total?: Count };
};

export interface ProductPrice {
  /** Before the discount. */
  figure: Count;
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
  /**
   * The last price is the one to pay. As a product's price, lists show the first one of the first
   * specification.
   */
  price?: ProductPrice[];
}

export interface ProductOutlet {
  ImageUri?: string;
}

/** A product or a service. Lists and the product's own page have different fields of it. */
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
  /** The merchant's e-mail address, which the markets use as an id. */
  parent?: string;
  colors?: ProductColor[];
  specifications?: ProductSpecification[];
  productDetails?: { summary?: string; details?: string }[];
  /** The shops that sell it. Neither market sends any yet. */
  outlets?: ProductOutlet[];
  /** A dealer's discounts by quantity, the smallest quantity first. */
  discounts?: { quantity: number; discount: number }[];
}

/** A delivery address. */
export interface MarketAddress {
  _id: string;
  /** The address for orders, unless the user chooses another one. */
  main?: boolean;
  title?: string;
  /** The name of the person who receives the parcel. */
  nickname?: string;
  /** With the country code, without "+". */
  phone?: Count;
  address?: string;
  postalCode?: Count;
  cityId?: PlaceId;
  cityName?: string;
  provinceId?: PlaceId;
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

/** In each list only the last entry counts. */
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
  /** In per cent: the first in the cart, the second in the checkout of the Bexa market. */
  directDiscount?: number;
  discount?: number;
  deliveryCost?: Count;
  quantity: number;
  stock: number;
  /** The largest quantity of one entry; 0 = no limit. */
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

/** A cart or a checkout. */
export interface MarketCart {
  _id?: string;
  totalItems?: number;
  productsItems?: number;
  servicesItems?: number;
  /** The checkout has entries that are not paid yet. */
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

  // In the Bexa market, which calculates the totals itself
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

/** What the user puts into a cart. */
export interface CartChoice {
  slug: string;
  currency: string;
  quantity: number;
  colorSlug: string;
  specificationId: string;
}

export interface OrderLine {
  /** The id of the line, needed to cancel it or to report it as received. */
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

/** What the user has bought from one merchant. */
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
  provinceId: PlaceId;
  provinceName: string;
}

export interface City {
  cityId: PlaceId;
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

/** Functions that work the same in both markets. The codes mean success, unless stated otherwise. */
export interface MarketFunctions {
  /** Has no code. */
  getUserDetails(request: { user: '' }): Promise<ApiAnswer & { user?: MarketUser }>;
  /** Has no code. */
  getMerchantDetail(request: { email: string }): Promise<ApiAnswer & { merchant?: MarketMerchant }>;
  /** 1175; 1173 = no phrase given. */
  searchIntellisense(request: {
    searchPhrase: string;
    page: number;
  }): Promise<MarketPage<{ searchString: string }>>;
  /** 1175; 1174 = nothing found. */
  searchProducts(request: {
    searchPhrase: string;
    page: number;
    limit?: number;
    category?: string | null;
  }): Promise<MarketPage<MarketProduct>>;
  /** 1079. Despite its name, `productSlug` is the product's `_id`. */
  getProductReview(request: {
    productSlug: string;
    page?: number;
    limit?: number;
  }): Promise<MarketPage<MarketReview>>;
  /** 1074; 1220 = it is a favourite already. */
  addFavoriteProduct(request: { productId: string }): Promise<ApiAnswer>;
  /** 1077; 1226 = it is no favourite. */
  removeFavoriteProduct(request: { productId: string }): Promise<ApiAnswer>;

  /** 1426; 1425 = the cart is empty. */
  getCart(request: object): Promise<CartAnswer>;
  /** 1420; 1411 = the user has no address. */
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
  /** Moves the selected products (1) or services (2) into the checkout: 1930. 1424 = it is not empty. */
  checkoutCartSelectedItems(request: { selection: 1 | 2 }): Promise<ApiAnswer>;
  /** Moves the checkout's entries back into the cart: 1970. */
  cancelCheckoutCart(request: object): Promise<ApiAnswer>;

  /** 1726 */
  getOrderHistory(request: {
    shippingStatus: ShippingStatus;
    limit: number;
    page: number;
  }): Promise<MarketPage<MarketOrder>>;
  /** Takes the `_id` of an order's line: 2148. */
  cancelOrder(request: { orderId: string }): Promise<ApiAnswer>;
  /** Reports a parcel as received. Takes the `_id` of an order's line: 2314. */
  completeWholeOrderByUser(request: { orderId: string; merchantEmail: string }): Promise<ApiAnswer>;
  /** 1054 */
  addReview(request: Review): Promise<ApiAnswer>;
  /** 1803 */
  addComplain(request: {
    transactionId: string;
    complainTopic: string;
    complainMessage: string;
  }): Promise<ApiAnswer>;

  /** 1412; 1411 = there is none. */
  getDefaultAddress(request: { user?: string }): Promise<ApiAnswer & { location?: MarketAddress }>;
  /** 1670 */
  getAllProvinces(request: object): Promise<ApiAnswer & { provinces?: Province[] }>;
  /** 1682 */
  getCitiesByProvinceId(request: { provinceId: PlaceId }): Promise<ApiAnswer & { cities?: City[] }>;
  /** 1024 */
  addUserAddress(request: NewAddress): Promise<ApiAnswer>;
  /** 1024 */
  changeDefaultAddress(request: { oldDefault?: string; newDefault: string }): Promise<ApiAnswer>;
}

/** Changes an address. Each market has its own name for this function. */
export type ChangeAddress = (
  request: Omit<MarketAddress, '_id' | 'main' | 'title' | 'nickname'> & { addressId: string },
) => Promise<ApiAnswer>;
export type RemoveAddress = (request: { locationSlug: string }) => Promise<ApiAnswer>;
