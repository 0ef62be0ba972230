import type { ListAnswer } from '#/api/onlineStoreApi';
import { useFreshList, usePagedList } from '#/hooks/usePagedList';
import { translate } from '#/i18n/i18n';
import { Refusal } from '#/utils/answers';
import { hasCode } from '#/utils/values';

/**
 * Loads a list of the store each time its screen comes to the front, because the offers change. A list that
 * the service refuses is empty, unless the screen passes another `refused`.
 */
export function useStoreList<Entry>(
  read: () => Promise<ListAnswer<Entry>>,
  code: number,
  refused: (answer: ListAnswer<Entry>) => Entry[] = () => [],
) {
  const list = usePagedList(async () => {
    const answer = await read();
    if (answer.code === undefined) throw new Refusal(translate('Error500'));
    const found = answer.data?.data ?? [];
    const listed = Array.isArray(found) ? found : (found.List ?? []);
    const entries = listed.filter((entry) => entry != null);
    return { rows: hasCode(answer.code, code) ? entries : refused(answer), more: false };
  });
  useFreshList(list);
  return list;
}
