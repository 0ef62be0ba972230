import { randomUUID } from 'node:crypto';

import type { GameEntry, GameReward } from '#/api/gameApi';
import { dateParser } from '#/utils/dates';
import { perPerson } from '../lists';
import { layout, type Page } from '../pages/html';
import type { Person } from '../records';
import type { BackendState } from '../state';

export const games: GameEntry[] = [
  {
    id: 1,
    name: 'Three boxes',
    description:
      'One box holds a gift, one is empty. Each purchase of a season pass brings a chance, and each chance opens one box.',
    media: { image: 'lucky-draw-1.webp' },
  },
  {
    id: 2,
    name: 'Raya rush',
    description: 'Closed until next Raya. Chances that you win until then are kept.',
    media: { image: 'banner-3.webp' },
  },
  {
    id: 3,
    name: 'Catch the kestrel',
    description: 'Comes back each weekend.\n\n'.repeat(12),
  },
];

interface Chance {
  game: number;
  code: string;
  token: string;
}

const chance = (game: number): Chance => ({
  game,
  code: randomUUID().slice(0, 8),
  token: randomUUID(),
});

/** Each user's chances to play. Each chance can be used once. */
export const chancesOf = perPerson(({ lines }): Chance[] =>
  lines.length ? [chance(1), chance(1), chance(3)] : [],
);

/** Adds a chance to play for the user. Returns the fields that tell the app about the chance. */
export function winChance(person: Person, origin: string) {
  const { game, code, token } = chance(1);
  chancesOf(person).push({ game, code, token });
  return { gameUrl: `${origin}/game/${game}`, code, token };
}

const day = 24 * 60 * 60 * 1000;
let rewardIds = 0;

const prizes = [
  { kind: 'Data', value: 500, name: '500 MB of data', image: 'reward-4.webp' },
  { kind: 'Voice', value: 30, name: '30 minutes of calls' },
  { kind: 'SMS', value: 20, name: '20 messages' },
];

function prize(at = 0, daysAgo = 0, is_claimed = 0): GameReward {
  const { kind, value, name, image } = prizes[at]!;
  return {
    user_game_reward_id: ++rewardIds,
    user: { is_claimed },
    reward: {
      name,
      media: { image },
      reward_item_detail: { reward_item_type: kind, reward_item_value: value },
    },
    game: { id: 1 },
    created_at: dateParser(Date.now() - daysAgo * day, 'YYYY-MM-DD HH:mm:ss'),
  };
}

/** Newest first. */
export const gameRewardsOf = perPerson(({ lines }) =>
  Array.from({ length: lines.length && 14 }, (_, at) => prize(at % 3, at * 4, at > 4 ? 1 : 0)),
);

/** Tells the app how a game has ended: by a link on a phone, by a message in a browser. */
const tell = (isWon: boolean) => `
const result = 'kestreltarvo://?gameStatus=${isWon}';
setTimeout(() => {
  if (window.ReactNativeWebView) location.href = result;
  else parent.postMessage(result, '*');
}, 1500)`;

/** Returns the page of a game. The token of a chance allows one game, without a session. */
export async function gamePage(
  state: BackendState,
  url: URL,
  body?: () => Promise<Buffer>,
): Promise<Page> {
  const token = url.searchParams.get('token');
  const holder = state.people.find((person) =>
    chancesOf(person).some((one) => one.token === token),
  );
  if (!holder) {
    return layout('<h1>No chance left</h1><p>Please go back to the app.</p>', 404, 'Lucky draw');
  }
  if (!body) {
    return layout(
      `<h1>Pick a box</h1><form method="post">
  <button name="box" value="pay">The blue one (a gift)</button>
  <button name="box" value="cancel">The grey one (empty)</button>
</form>`,
      200,
      'Lucky draw',
    );
  }
  const chances = chancesOf(holder);
  chances.splice(
    chances.findIndex((one) => one.token === token),
    1,
  );
  const isWon = new URLSearchParams((await body()).toString()).get('box') === 'pay';
  if (isWon) gameRewardsOf(holder).unshift(prize());
  return layout(
    `<h1>${isWon ? '500 MB for you!' : 'This box is empty'}</h1>`,
    200,
    'Lucky draw',
    tell(isWon),
  );
}
