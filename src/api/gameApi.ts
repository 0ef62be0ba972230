import { AppConfig } from '#/config/appConfig';
import { type ApiAnswer, service } from './client';

export interface CampaignEntry {
  id: number;
  name?: string;
  /** Users see only "Approved" campaigns. */
  status?: string;
  created_at?: string;
  start_date?: string;
  end_date?: string;
  media?: { image?: string; thumb?: string };
}

export interface GameEntry {
  id: number;
  name?: string;
  /** The page with the game. */
  url?: string;
  description?: string;
  media?: { image?: string };
}

/** A prize that the user has won in a game: data, minutes or messages for a line. */
export interface GameReward {
  user_game_reward_id: number;
  /** `is_claimed` is exactly 1 when the prize has been added to a line. */
  user?: { is_claimed?: number | string };
  reward?: {
    name?: string;
    media?: { image?: string };
    /** "Data", "Voice" or "SMS", in upper or lower case, or something else. */
    reward_item_detail?: { reward_item_type?: string; reward_item_value?: number | string };
  };
  game?: { id?: number | string };
  created_at?: string;
}

/** All texts except the token are in Base64. */
export interface GameRewardClaim {
  msisdn: string;
  access_token?: string;
  id: string;
  data?: string;
  voice?: string;
  sms?: string;
}

export interface GameService {
  /** 7004 with `status` 1. */
  getGameList(request: { status: '1' }): Promise<ApiAnswer & { data?: GameEntry[] }>;
  /** The user's chances in a game, each with the token to play it: 2022 with `status` 1. */
  getUnplayGamesList(request: {
    game_id: number;
    user_id?: string;
  }): Promise<ApiAnswer & { data?: { token?: string }[]; unplay_game_info?: { total?: number }[] }>;
  /** 2026 with `status` 1, or 2027 when there are none. The id is in Base64. */
  getUserGameRewards(request: {
    user_id: string;
    page?: number;
  }): Promise<
    ApiAnswer & { data?: GameReward[]; meta?: { current_page: number; last_page: number } }
  >;
  /** Adds a prize to a line: 24264 with a true `status` inside. */
  addSeasonPass(claim: GameRewardClaim): Promise<ApiAnswer & { data?: { status?: boolean } }>;
  /** Whether a game may be played with this code: 24137 or 24213. */
  getTARVOIDToken(request: { code: string }): Promise<ApiAnswer>;
  /** A token to try a game: 2024. */
  getDummyGame(request: Record<string, never>): Promise<ApiAnswer & { data?: { token?: string } }>;
  /** 3001 with `status` 1. */
  getCampaignList(): Promise<ApiAnswer & { data?: CampaignEntry[] }>;
}

export const gameApi = service<GameService>('game', AppConfig.apiUrl);
