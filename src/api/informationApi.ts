import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

/** A service counter of the operator, or the store of a dealer. */
export interface StoreLocation {
  _id: string | number;
  branch?: string;
  fullAddress?: string;
  contact?: string;
  latitude?: string | number;
  longitude?: string | number;
}

interface OutletsAnswer extends ApiAnswer {
  /** With 8510 the outlets are here, with 8250 in `record`. */
  results?: { docs: StoreLocation[] };
  record?: { docs?: StoreLocation[]; page: number; totalPages: number };
}

interface ChatAddress {
  url?: string;
  /** The domain whose pages belong to the chat. */
  domain?: string;
}

export interface InformationService {
  /** 1 = care centres, 2 = dealers' stores. */
  getSelfCareCenters(request: { storeType: 1 | 2; page: number }): Promise<OutletsAnswer>;
  /** The page of the live chat, in the answer itself or in its `data`. */
  getLiveChatUrl(request: {
    platform: 'android' | 'ios';
  }): Promise<ApiAnswer & ChatAddress & { data?: ChatAddress }>;
}

export const informationApi = service<InformationService>('information', AppConfig.apiUrl);
