import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

export interface CampaignEntry {
  id: number;
  name?: string;
  /** People see what is "Approved", and nothing else. */
  status?: string;
  created_at?: string;
  start_date?: string;
  end_date?: string;
  media?: { image?: string; thumb?: string };
}

export interface GameService {
  /** 3001 with `status` 1. */
  getCampaignList(): Promise<ApiAnswer & { data?: CampaignEntry[] }>;
}

export const gameApi = service<GameService>('game', AppConfig.apiUrl);
