import type { MarketAddress, MarketOrder } from '#/api/market';
import type { ComplaintReply, MarketChatMessage, MarketComplaint } from '#/api/miniMarketApi';
import type { Person } from '../records';
import type { Goods } from './goods';

/** A product in one colour and one specification, as somebody has chosen it. */
export interface ChosenGoods {
  id: string;
  goods: Goods;
  colour: Goods['colours'][number];
  specification: Goods['specifications'][number];
  quantity: number;
  selected: boolean;
  at: Date;
}

/** What waits to be paid. */
export interface PendingCheckout {
  id: string;
  entries: ChosenGoods[];
  address?: MarketAddress;
  promo?: { code: string; percent: number };
  /** In RM: what a dealer's credit takes off. */
  fromCredit?: number;
}

export interface Conversation {
  slug: string;
  goods: Goods;
  /** The newest first. */
  messages: MarketChatMessage[];
}

/** What a market keeps for one person. */
export interface Member {
  person: Person;
  cartId: string;
  cart: ChosenGoods[];
  checkout?: PendingCheckout;
  /** The checkouts that have been paid, by their ids. */
  paid: Set<string>;
  addresses: MarketAddress[];
  /** The newest first, as in the next. */
  orders: MarketOrder[];
  complaints: (MarketComplaint & { replies: ComplaintReply[] })[];
  favourites: string[];
  conversations: Conversation[];
  /** A dealer's credit: what came in and what went out, the newest first. */
  credit: { description: string; amount: number; at: Date }[];
}
