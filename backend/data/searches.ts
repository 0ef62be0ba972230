import { randomUUID } from 'node:crypto';

import type { RecentSearchEntry } from '#/api/miniMarketApi';
import { perPerson } from '../lists';

const search = (searchString: string): RecentSearchEntry => ({ _id: randomUUID(), searchString });

/** Each user's searches in the markets, newest first. */
export const searchesOf = perPerson(() => ['power bank', 'fitness watch', 'router'].map(search));
