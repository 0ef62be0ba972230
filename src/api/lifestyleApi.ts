import { AppConfig } from '#/config/appConfig';
import { LifestylePaths } from '#/config/servicePaths';
import { service } from './client';

/** The bill-payment service of the lifestyle market. */
export interface LifestyleService {
  /** Learns that a person has signed in. */
  checkpoint(request: { userId: string }): Promise<unknown>;
}

export const lifestyleApi = service<LifestyleService>(LifestylePaths, AppConfig.biltroApiUrl);
