import { randomUUID } from 'node:crypto';

import type { RecentSearch } from '#/api/miniMarketApi';
import { perPerson } from '../lists';

const search = (searchString: string): RecentSearch => ({ _id: randomUUID(), searchString });

/** Each user's searches in the markets, newest first. */
export const searchesOf = perPerson(() => ['power bank', 'fitness watch', 'router'].map(search));
