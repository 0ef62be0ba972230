import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';
import { emptyTexts, type LineProfileEntry, type SubscriberLine } from './dashboardApi';
import { withoutNulls } from './withoutNulls';

export interface ServiceTile {
  /** Object-storage key of the tile's picture. */
  icon: string;
  title: string;
  /** A route name, a finance code, or an https address. */
  route: string;
}

export interface ZunoReward {
  _id: string;
  name: string;
  /** An object-storage key, like the logos. If `migrated` is true, a full address. */
  image?: string;
  migrated?: boolean;
  /** The merchant's logo. Without it, `companyLogo` is shown. */
  thumb?: string;
  companyLogo?: string;
  startDate?: string;
  endDate?: string;
  pointsRequired?: number | string;
  nonHalal?: boolean;
  detailTitle?: string;
  validity?: string;
  detailDescription?: string;
  detailTnc?: string;
}

export interface ZunoRewardTile {
  tileName: string;
  tileImage?: string | null;
  /** The merchant's logo. Without it, `companyLogo` is shown. */
  thumb?: string;
  companyLogo?: string;
  productDetails: ZunoReward;
}

export interface ActivityEntry {
  /** What the user did. This decides the icon, the category and the form of the amount. */
  actionKey: number;
  label?: string;
  description?: string;
  statusMessage?: string;
  createdAt: string | number;
  /** In RM. */
  amount?: number | string;
  points?: number;
  /** `data` is in megabytes. */
  transactionDetail?: { status?: number; data?: number };
}

/** What can be paid for a number without a sign-in. */
export interface GuestPayee {
  /** Only for a line with bills. */
  amountDue?: number | string;
  /** Only for a prepaid line. */
  offerCode?: string;
  name?: string;
  idproduct?: string;
  prodcode?: 'PostpaidPayment' | (string & {});
}

export interface SuperAppService {
  /**
   * The profile of one line, in one of three forms: the entry in `data` (8030 = an operator line, 8031 =
   * none), a list of one entry in `data` (24231, or 24232 = none), or the entry as the whole answer.
   */
  TARVOGetProfileInfoBulk(request: {
    msisdn: string;
  }): Promise<
    (ApiAnswer & { data?: LineProfileEntry | LineProfileEntry[] | null }) | LineProfileEntry
  >;
  /** 8030 = found; the record is the `data` inside `data`. */
  getSubscriberProfile(request: {
    msisdn: string;
  }): Promise<ApiAnswer & { data?: { data?: SubscriberLine } }>;
  /**
   * The numbers registered to the signed-in user: 8019 with the inner `status` 1. For an owner, named by the identity
   * card: 24209 in place of 8019, and 24208 for an owner of a single line.
   */
  getMsisdnByNRIC(owner?: {
    subid: string;
    access_token?: string;
  }): Promise<ApiAnswer & { data?: { status: number | boolean; data?: { msisdn: string }[] } }>;
  /** Links the account's own number: 4042 = linked, 8657 = not an operator line, 8659 = failed. */
  nonTarvoUserStatus(): Promise<ApiAnswer>;
  /** Finds a number to pay for without a sign-in. A text in place of the record is the reason of a refusal. */
  nonTarvoUserTopup(request: {
    msisdn: string;
  }): Promise<ApiAnswer & { data?: (GuestPayee | string)[] }>;
  /** The services on the home screen, in the order of the answer: 8272. */
  getAllBAPages(request: { sort: 1 }): Promise<ApiAnswer & { results?: { docs: ServiceTile[] } }>;

  /** The rewards of the points programme on the home screen: 8720. */
  getZunoList(request: { role: 1 }): Promise<ApiAnswer & { list?: { docs?: ZunoRewardTile[] } }>;
  /** A page of the user's activities, counted from 1: 9056. */
  getActivityList(request: {
    page: number;
    /** 0 = all, then today, this week, this month, this year. */
    date: number;
    /** 0 = all, then mobile, Kestrel market, points, Bexa market. */
    category: number;
  }): Promise<ApiAnswer & { data?: { docs?: ActivityEntry[]; page: number; totalPages: number } }>;
}

export const superAppApi = service<SuperAppService>(
  'superapp',
  AppConfig.apiUrl,
  'session',
  withoutNulls(emptyTexts),
);
