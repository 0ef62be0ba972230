import { dashboardApi } from '#/api/dashboardApi';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useTask } from '#/hooks/useTask';
import { root } from '#/store/actions';
import { storage } from '#/store/storage';
import { hasCode } from '#/utils/values';

/** When the news was last fetched. */
interface NewsGate {
  /** The start of that day. */
  date: string;
  /** True until a first fetch has succeeded. */
  shouldShow: boolean;
  counter: number;
}

const key = 'showPromotionNewsModal';

/** A fetch that succeeded is enough for the day; one that failed is tried again. */
export const newsIsDue = ({ date, shouldShow, counter }: NewsGate, today: Date) =>
  today.getTime() !== Date.parse(date) || (shouldShow && counter === 0);

function startOfDay() {
  const day = new Date();
  day.setHours(0, 0, 0, 0);
  return day;
}

/** The stored record, or a first one where there is none that can be read. */
async function readGate(today: Date): Promise<NewsGate> {
  const stored = await storage.readJson<NewsGate>(key);
  if (stored && !Number.isNaN(Date.parse(stored.date))) return stored;
  const first = { date: today.toISOString(), shouldShow: true, counter: 0 };
  await storage.writeJson(key, first);
  return first;
}

/** Hands the news of the day to the pop-up that lies over the whole app, once a day. Nobody waits for it. */
export function useNewsGate() {
  const dispatch = useAppDispatch();
  const [showNews] = useTask(
    async () => {
      const { message, results } = await dashboardApi.getAllNewsPromotion();
      if (!hasCode(message, 8821) || !results) return;
      const news = (results.docs ?? []).filter(Boolean);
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
