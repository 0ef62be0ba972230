/*
 * Pages through the outlets of a store type and builds the live chat address from the caller's
 * origin. An unknown store type gives an empty page.
 */
import type { InformationService } from '#/api/informationApi';
import { outletsOf } from '../data/outlets';
import { paginate } from '../lists';
import type { Implementation } from '../service';

export const informationService: Implementation<InformationService> = {
  getSelfCareCenters(_call, { storeType, page }) {
    const { docs, ...record } = paginate(outletsOf[storeType] ?? [], page);
    // Type 1 has its page figures beside the documents, other types have both in one record.
    return storeType === 1
      ? { message: 8510, results: { docs }, record }
      : { message: 8250, record: { docs, ...record } };
  },

  getLiveChatUrl: ({ origin }, { platform }) => ({
    data: { domain: new URL(origin).hostname, url: `${origin}/chat?platform=${platform}` },
  }),
};
