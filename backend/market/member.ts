import type { MarketAddress, MarketOrder } from '#/api/market';
import type { ComplaintReply, MarketChatMessage, MarketComplaint } from '#/api/miniMarketApi';
import type { Person } from '../records';
import type { Goods } from './goods';

/** A product that a user has chosen, in one colour and one specification. */
export interface ChosenGoods {
  id: string;
  goods: Goods;
  colour: Goods['colours'][number];
  specification: Goods['specifications'][number];
  quantity: number;
  selected: boolean;
  at: Date;
}

/** Products that wait for payment. */
export interface PendingCheckout {
  id: string;
  entries: ChosenGoods[];
  address?: MarketAddress;
  promo?: { code: string; percent: number };
  /** Paid, but not closed yet by the buyer's app. */
  isPaid?: boolean;
  /** The part that the dealer's credit pays, in RM. */
  fromCredit?: number;
}

export interface Conversation {
  slug: string;
  goods: Goods;
  /** The market finds a new conversation only from the second request on. */
  isNew?: boolean;
  /** Newest first. */
  messages: MarketChatMessage[];
}

/** A user's data in one market. */
export interface Member {
  person: Person;
  cartId: string;
  cart: ChosenGoods[];
  checkout?: PendingCheckout;
  /** The ids of the paid checkouts. */
  paid: Set<string>;
  addresses: MarketAddress[];
  /** Newest first, like `complaints`. */
  orders: MarketOrder[];
  complaints: (MarketComplaint & { replies: ComplaintReply[] })[];
  favourites: string[];
  conversations: Conversation[];
  /** The changes of a dealer's credit, newest first. Payments are negative. */
  credit: { description: string; amount: number; at: Date }[];
}
