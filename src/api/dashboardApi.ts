import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';
import { withoutNulls } from './withoutNulls';

type Flag = boolean | number;

export interface SubscriberInfo {
  name?: string;
  plan?: string;
  plan_name?: string;
  prepaidPlan?: string;
  offerCode?: string;
  status?: 'Activated' | 'Barred' | 'Blocked' | 'Terminated' | (string & {});
  /** E-wallet balance in RM. */
  wallet?: string | number;
  /** The two parts of the prepaid balance, in RM. */
  MA?: number;
  DA?: number;
  bonusPoint?: number;
  amountDue?: number;
  unbilledAmount?: number;
  minCommitment?: number;
  subsAvailable?: number;
  entitlement?: number;
  billCycleDay?: number | string;
  payBefore?: string;
  prepaidExpired?: string;
  ContractEnd?: string;
  effectiveOn?: string;
  account_number?: string;
  group_id?: string;
  AutoDebit?: string;
  /** The allowance of each line in a family plan. */
  parameter_set?: { init_off_net_sms?: number | string };
  UnlimitedData?: Flag;
  UnlimitedVoice?: Flag;
  UnlimitedSMS?: Flag;
  packageData?: number;
  RemainedFreeSMSes?: number;
  postpaidType?: string;
  esim?: string;
  regType?: string;
  regId?: string;
  address?: string;
  addressLn2?: string;
  city?: string;
  state?: string;
  postalCode?: string;
}

/**
 * One mobile line, in the form that `readLine` gives to each record. It has the current fields, and older ones that
 * some screens still read.
 */
export interface SubscriberLine {
  msisdn: string;
  userType: 'PREPAID' | 'POSTPAID';
  isFamily?: boolean;
  /** "Purged" = the operator will soon take the line back. */
  State?: string;
  /** "ENG" or "CHN". */
  Language?: string;
  SubscriberInfo?: SubscriberInfo;
  SeasonPass?: { data?: string; minutes?: string; SMS?: string };
  /** What is left of the data subscription. Null: there is none. Undefined: nobody has asked yet. */
  DataBalance?: { balusage: string; enddate: string } | null;
  GroupInfo?: {
    amount_due?: number;
    unbilled?: number;
    status?: string;
    billing_cycle?: number;
    creation_date?: string;
    parameters?: { init_data?: number; unli_on_net_voice?: Flag; unli_off_net_voice?: Flag };
  };
  /** `TARVO` marks a subscription of the operator. */
  profile?: { principalLine?: boolean; TARVO?: Flag };
  subscriberId?: string;
  TotalBonusPoints?: number;
  addInfo?: { plan: string };
  /** The code of a postpaid plan. */
  planInfo?: string;
  amountDue?: number;
  balanceExpirationDate?: string;
  subAccount?: { accountCode: string; balance: number }[];

  // Some records have the subscriber and the counters of the season pass here.
  customerName?: string;
  postalAddress?: string;
  postalCode?: string;
  City?: string;
  Data?: string | number | null;
  OffNetSms?: string | number | null;
  OffNetCalls?: string | number | null;
}

export interface LineProfileEntry {
  status: Flag;
  message?: string;
  msisdn?: string;
  /** Null when the service could not read this number. */
  data: SubscriberLine | null;
}

/** A news item or a promotion. */
export interface NewsItem {
  id?: string;
  title?: string;
  shortDescription?: string;
  /** With HTML markup. */
  description?: string;
  image?: string | null;
  /** In seconds, or as a text. */
  createdAt?: number | string;
  /** A page outside the app. */
  url?: string;
  /** 1 = sells the season pass with the `idproduct` that is in `product_code`. */
  isHappyHour?: number;
  product_code?: number | string;
  /** If present, a button to close the page follows the text. */
  mobileDeeplinkScreen?: string;
}

/** A news item or a promotion in a list. */
export interface NewsListEntry {
  id: string;
  title?: string;
  description?: string;
  created_at?: string;
  media?: { thumb?: string };
}

/** A message in the inbox of one line. */
export interface InboxMessage {
  id: string;
  /** 1 = read. */
  is_read: number;
  msisdn: string;
  message_detail: {
    id: string;
    title: string;
    message: string;
    created_at: string;
    sms_id?: number;
  };
}

export interface InboxCounter {
  msisdn: string;
  read_counter: number;
  unread_counter: number;
}

export interface LuckyDrawCampaign {
  id: string;
  /** The pictures for the draw, for a win and for no win. */
  media: Record<'first_image' | 'second_image' | 'third_image', { image: string }>;
}

export interface DashboardService {
  /** Takes any number. 8030 with a true `status` inside = an operator line, 8031 = no such line. */
  TARVOGetProfileInfo(request: {
    msisdn: string;
  }): Promise<ApiAnswer & { data?: Omit<LineProfileEntry, 'msisdn'> }>;
  /** The news of the day: 8821 with `results`. For an account, named as "&msisdn=…": 16001 with `data`. */
  getAllNewsPromotion(request?: {
    query: string;
  }): Promise<ApiAnswer & { results?: { docs: NewsItem[] }; data?: NewsItem[] }>;
  /** One news item or promotion in full: 16003. */
  NewsPromotionSpecific(request: { id: string }): Promise<ApiAnswer & { data?: NewsItem }>;
  /** One page of the promotions (1) or of the news (2): 16001; 16002 = none. */
  NewsPromotion(request: {
    limit: number;
    promotion_news_category_id: 1 | 2;
    page: number;
    msisdn?: string;
  }): Promise<
    ApiAnswer & { data?: NewsListEntry[]; meta?: { current_page: number; last_page: number } }
  >;
  /** One page of a line's inbox, with the counters of all the user's lines: 9001. */
  getInboxMessage(request: {
    msisdn: string;
    msisdn_message_status: string[];
    page: number;
    limit: number;
    language?: string;
  }): Promise<
    ApiAnswer & {
      data?: InboxMessage[];
      meta?: { current_page: number; last_page: number };
      msisdn_message_status?: InboxCounter[];
    }
  >;
  /** A message by its own id, whichever of the user's lines has received it: 9004. */
  showInboxMessage(request: {
    id: string;
    language?: string;
  }): Promise<ApiAnswer & { data?: Omit<InboxMessage['message_detail'], 'id'> }>;
  /** One message of a line, by the message's own id: 9006. */
  InboxMessageMarkAsReadSpecific(request: {
    msisdn: string;
    message_id: string;
  }): Promise<ApiAnswer>;
  /** Several entries of an inbox: 9006. */
  InboxMessageMarkAsRead(request: { is_bulk: true; ids: string[] }): Promise<ApiAnswer>;
  /** All messages that a line has received: 9008. */
  InboxMessageMarkAllAsRead(request: { msisdn: string }): Promise<ApiAnswer>;
  /** Several entries of an inbox: 9018. */
  InboxMessageDelete(request: { ids: string[] }): Promise<ApiAnswer>;
  /** The campaigns on offer: 3029. */
  getPopUpLuckyDraw(request: {
    user_id?: string;
  }): Promise<ApiAnswer & { data?: LuckyDrawCampaign[] }>;
  /** 3034 = won, with the prize's name. 3036 = not won, with a consoling text. */
  redeemPopUpLuckyDraw(request: {
    user_id?: string;
    campaign_id: string;
    msisdn?: string;
  }): Promise<ApiAnswer & { data?: string | { data: { reward: string } } }>;
  /** The details of one line's subscription: 24171 with the inner `status` true. */
  TARVOSubProfileQuery(request: {
    access_token?: string;
    msisdn: string;
  }): Promise<ApiAnswer & { data?: { status: boolean; data?: SubscriberLine } }>;
}

/** Fields of a line that say something when they are empty. For example, a line without an end has no contract. */
export const emptyTexts = [
  'ContractEnd',
  'address',
  'city',
  'postalCode',
  'Data',
  'OffNetSms',
  'OffNetCalls',
];

export const dashboardApi = service<DashboardService>(
  'dashboard',
  AppConfig.apiUrl,
  'session',
  withoutNulls(emptyTexts),
);
