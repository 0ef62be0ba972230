import { randomUUID } from 'node:crypto';

import type { RecentSearch } from '#/api/miniMarketApi';
import { perPerson } from '../lists';

const search = (searchString: string): RecentSearch => ({ _id: randomUUID(), searchString });

/** What each person has looked for in the markets, latest first. */
export const searchesOf = perPerson(() => ['power bank', 'fitness watch', 'router'].map(search));
