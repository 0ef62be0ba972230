import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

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

/** One mobile line. It carries the current fields and an older set that some screens still read. */
export interface SubscriberLine {
  msisdn: string | number;
  userType: 'PREPAID' | 'POSTPAID';
  isFamily?: Flag;
  SubscriberInfo?: SubscriberInfo;
  SeasonPass?: { data?: string; minutes?: string; SMS?: string };
  DataBalance?: { balusage: string; enddate: string };
  GroupInfo?: {
    amount_due?: number;
    unbilled?: number;
    status?: string;
    billing_cycle?: number;
    creation_date?: string;
    parameters?: { init_data?: number; unli_on_net_voice?: Flag; unli_off_net_voice?: Flag };
  };
  profile?: { principalLine?: boolean };
  subscriberId?: string;
  TotalBonusPoints?: number;
  addInfo?: { plan: string };
  amountDue?: number;
  balanceExpirationDate?: string;
  subAccount?: { accountCode: string; balance: number }[];
}

export interface LineProfileEntry {
  status: Flag;
  message?: string;
  msisdn?: string | number;
  /** Null for a number that the service could not answer. */
  data: SubscriberLine | null;
}

/** A piece of the operator's news, or a promotion. */
export interface NewsItem {
  id?: string;
  title?: string;
  shortDescription?: string;
  description?: string;
  image?: string | null;
  createdAt?: string;
}

interface DashboardService {
  /** Any number: 8030 with a true `status` inside = an operator line, 8031 = no such line. */
  TARVOGetProfileInfo(request: {
    msisdn: string;
  }): Promise<ApiAnswer & { data?: Omit<LineProfileEntry, 'msisdn'> }>;
  /** The profiles of several lines: 24231 = all answered, 24232 = some were not found. */
  TARVOGetProfileInfoBulk(request: {
    msisdn: string | string[];
  }): Promise<ApiAnswer & { data?: LineProfileEntry[] }>;
  /** The news of the day: 8821. */
  getAllNewsPromotion(): Promise<ApiAnswer & { results?: { docs: NewsItem[] } }>;
  /** The details of one line's subscription: 24171 with the inner `status` true. */
  TARVOSubProfileQuery(request: {
    access_token?: string;
    msisdn: string;
  }): Promise<ApiAnswer & { data?: { status: boolean; data?: SubscriberLine } }>;
}

export type { DashboardService };
export const dashboardApi = service<DashboardService>('dashboard', AppConfig.apiUrl);
