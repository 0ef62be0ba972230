import { AppConfig } from '#/config/appConfig';
import { service } from './client';

export interface PromoCode {
  description: string;
  itemcode: string;
}

export interface DataPlanService {
  /** "success" with a true `status` = the promo codes of the market. */
  getKestrelPackageList(): Promise<{ message: string; status: boolean; data?: PromoCode[] }>;
}

export const dataPlanApi = service<DataPlanService>('dataplan', AppConfig.apiUrl);
