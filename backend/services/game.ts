/*
 * Serves campaigns, games, chances to play and the rewards won. The campaigns are a fixed list,
 * while chances and rewards belong to the signed-in person and come from `chancesOf` and
 * `gameRewardsOf`. Claiming a reward finds it among the caller's own, adds its value to one of the
 * caller's lines and then marks it as claimed.
 */
import type { CampaignEntry, GameService } from '#/api/gameApi';
import { fromBase64 } from '#/utils/base64';
import { addQuota } from '../lines/balances';
import { paginate } from '../lists';
import { chancesOf, gameRewardsOf, games } from '../sales/games';
import type { Implementation } from '../service';

const campaign = (id: number, name: string, month: number, status = 'Approved'): CampaignEntry => {
  const of = (day: string) => `2026-${String(month).padStart(2, '0')}-${day}`;
  // Four pictures take turns by id: 3 gets banner-4, and 4 starts again with banner-1.
  return {
    id,
    name,
    status,
    created_at: `${of('01')} 09:00:00`,
    start_date: of('05'),
    end_date: of('28'),
    media: {
      image: `banner-${(id % 4) + 1}.webp`,
      thumb: id === 4 ? '' : `news-${(id % 4) + 1}.webp`,
    },
  };
};

const campaigns = [
  campaign(1, 'Merdeka data giveaway', 8),
  campaign(2, 'Back to school', 1),
  campaign(3, 'Raya with the family', 3),
  campaign(4, 'Reload and win a phone', 10),
  campaign(5, 'Year-end road trip', 12),
  campaign(6, 'Deepavali lights', 11),
  campaign(7, 'Lunar new year', 2, 'Draft'),
];

export const gameService: Implementation<GameService> = {
  getCampaignList: () => ({ code: 3001, status: 1, data: campaigns }),

  getGameList: ({ origin }) => ({
    code: 7004,
    status: 1,
    data: games.map((one) => ({ ...one, url: `${origin}/game/${one.id}` })),
  }),

  getUnplayGamesList({ person }, { game_id }) {
    const chances = chancesOf(person).filter((one) => one.game === game_id);
    const data = chances.map(({ token }) => ({ token }));
    return { code: 2022, status: 1, data, unplay_game_info: [{ total: data.length }] };
  },

  getUserGameRewards({ person }, { page }) {
    const { docs, totalPages } = paginate(gameRewardsOf(person), page, 8);
    if (!docs.length) return { code: 2027, status: 0 };
    const meta = { current_page: page ?? 1, last_page: totalPages };
    return { code: 2026, status: 1, data: docs, meta };
  },

  /** Adds a reward to a line. The phone names the reward and the line, but not the amount. */
  addSeasonPass(call, claim) {
    const line = call.ownLine(fromBase64(claim.msisdn));
    // Both sides are compared as text, because decoding gives a string.
    const won = gameRewardsOf(call.person).find(
      ({ user_game_reward_id }) => String(user_game_reward_id) === fromBase64(claim.id),
    );
    // An id that isn't among the caller's rewards gets the same answer as a claimed one.
    if (!won || won.user?.is_claimed) {
      return { code: 24265, message_extra: { message: 'This reward has been claimed already.' } };
    }
    const { reward_item_type, reward_item_value } = won.reward!.reward_item_detail!;
    const value = Number(reward_item_value);
    // Data rewards count in MB, with 1000 to the GB: a value of 500 adds 0.5 GB.
    if (reward_item_type === 'Data') addQuota(line, { data: value / 1000 });
    else addQuota(line, reward_item_type === 'SMS' ? { sms: value } : { minutes: value });
    // The mark is set on the object that `gameRewardsOf` returned. A second claim is refused only
    // if that function returns the same object again.
    won.user = { is_claimed: 1 };
    return { code: 24264, data: { status: true } };
  },

  getTARVOIDToken: ({ person }, { code }) =>
    chancesOf(person).some((one) => one.code === code)
      ? { code: 24137 }
      : { code: 24138, message_extra: { message: 'There is no game with this code.' } },

  getDummyGame({ person }) {
    // The first chance is only looked at here, not used up.
    const [next] = chancesOf(person);
    return next ? { code: 2024, data: { token: next.token } } : { code: 2025 };
  },
};
