import { dashboardApi } from '#/api/dashboardApi';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useTask } from '#/hooks/useTask';
import { root } from '#/store/actions';
import { storage } from '#/store/storage';
import { hasCode, isYes } from '#/utils/values';

/** When the news was last fetched. */
interface NewsGate {
  /** The start of that day. */
  date: string;
  /** True until a first fetch has succeeded. */
  shouldShow: boolean;
  counter: number;
}

const key = 'showPromotionNewsModal';

/** Whether to fetch the news. One successful fetch a day is enough; after a failure the next visit tries again. */
export const newsIsDue = ({ date, shouldShow, counter }: NewsGate, today: Date) =>
  today.getTime() !== Date.parse(date) || (shouldShow && counter === 0);

function startOfDay() {
  const day = new Date();
  day.setHours(0, 0, 0, 0);
  return day;
}

/** Returns the stored record. If there is none, or it can't be read, stores a new one. */
async function readGate(today: Date): Promise<NewsGate> {
  const stored = await storage.readJson<NewsGate>(key);
  if (stored && !Number.isNaN(Date.parse(stored.date))) return stored;
  const first = { date: today.toISOString(), shouldShow: true, counter: 0 };
  await storage.writeJson(key, first);
  return first;
}

/**
 * Returns a function that opens the pop-up with the news, once a day. A failure isn't shown. With a number, the
 * service is asked for the news of that account.
 */
export function useNewsGate(number?: string | number) {
  const dispatch = useAppDispatch();
  const [showNews] = useTask(
    async () => {
      const answer = await dashboardApi.getAllNewsPromotion(
        number === undefined ? undefined : { query: `&msisdn=${number}` },
      );
      const { message, results, code, status, data } = answer;
      const ofAccount = hasCode(code, 16001) && isYes(status);
      if (!ofAccount && !(hasCode(message, 8821) && results)) return;
      const news = ((ofAccount ? data : results?.docs) ?? []).filter(Boolean);
      dispatch(root.updatePopUpPromoNewsData(news));
      dispatch(root.updatePopUpPromoNews(news.length > 0));
      const date = startOfDay().toISOString();
      await storage.writeJson(key, { date, counter: 1, shouldShow: false });
    },
    { onFailure: 'quiet' },
  );
  return async () => {
    const today = startOfDay();
    if (newsIsDue(await readGate(today), today)) await showNews();
  };
}
