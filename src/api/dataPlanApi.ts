import { AppConfig } from '#/config/appConfig';
import { service } from './client';

export interface PromoCode {
  description: string;
  itemcode: string;
}

interface DataPlanService {
  /** "success" with a true `status` = the promo codes of the market. */
  getKestrelPackageList(): Promise<{ message: string; status: boolean; data?: PromoCode[] }>;
}

export type { DataPlanService };
export const dataPlanApi = service<DataPlanService>('dataplan', AppConfig.apiUrl);
