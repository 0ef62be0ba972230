import type { ListAnswer } from '#/api/onlineStoreApi';
import { useFreshList, usePagedList } from '#/hooks/usePagedList';
import { translate } from '#/i18n/i18n';
import { Refusal } from '#/utils/answers';
import { hasCode } from '#/utils/values';

/**
 * A list of the store, read each time its screen comes to the front. What is sold changes, so a list that
 * is refused has nothing in it, unless the screen says otherwise.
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
    const entries = Array.isArray(found) ? found : (found.List ?? []);
    return { rows: hasCode(answer.code, code) ? entries : refused(answer), more: false };
  });
  useFreshList(list);
  return list;
}
