import { useRef, useState } from 'react';

import type { ApiAnswer } from '#/api/client';
import { dashboardApi, type InboxMessage } from '#/api/dashboardApi';
import { useAppSelector } from '#/hooks/useAppStore';
import { usePagedList } from '#/hooks/usePagedList';
import { useTask } from '#/hooks/useTask';
import { accepted, made, noByCode } from '#/utils/answers';
import { hasCode, isYes } from '#/utils/values';

const pageSize = 10;

const isGood = (answer: ApiAnswer, code: number) =>
  hasCode(answer.code, code) && isYes(answer.status);

/**
 * Returns the ids as texts: first the numbers, the lowest in front, as the service expects. The keys of a record have
 * this order by themselves.
 */
const listed = (ids: string[]) => Object.keys(Object.fromEntries(ids.map((id) => [id, true])));

/** The messages to one line, and the functions that mark or delete them. */
export function useInbox(msisdn: string) {
  const lines = useAppSelector((state) => state.root.lineNumbers);
  const language = useAppSelector((state) => state.root.locale);
  /** The number of unread messages of each line. */
  const [unread, setUnread] = useState<Record<string, number>>({});
  const [read, setRead] = useState<string[]>([]);
  const sizes = useRef<Record<string, number>>({});

  const list = usePagedList<InboxMessage>(async (page) => {
    if (!msisdn) return { rows: [], more: false };
    const answer = await dashboardApi.getInboxMessage({
      limit: sizes.current[msisdn] ?? pageSize,
      language,
      msisdn_message_status: lines ?? [],
      msisdn,
      page,
    });
    accepted(answer, isGood(answer, 9001));
    const { data = [], meta, msisdn_message_status: counters = [] } = answer;
    setUnread(Object.fromEntries(counters.map((of) => [of.msisdn, of.unread_counter])));
    return { rows: data, more: page < Number(meta?.last_page) };
  }, msisdn);

  /** Loads the list again from the first page, which then has `size` messages or more. */
  const reload = (size = pageSize) => {
    sizes.current[msisdn] = Math.max(pageSize, size);
    return list.restart();
  };

  const [change, changing] = useTask(
    async (send: () => Promise<ApiAnswer>, code: number) => {
      await made(send(), (answer) => isGood(answer, code), noByCode());
      await reload();
    },
    { reload },
  );

  return {
    /** A pull loads all messages of the list again in one request. */
    list: { ...list, restart: () => reload(list.rows.length) },
    changing,
    isNew: ({ id, is_read }: InboxMessage) => !is_read && !read.includes(id),
    hasNew: (line: string) => (unread[line] ?? 0) > 0,

    /** Call this when the user has read a message on its own page. */
    noteRead({ id }: InboxMessage) {
      setRead((before) => [...before, id]);
      setUnread((before) => ({ ...before, [msisdn]: (before[msisdn] ?? 0) - 1 }));
    },
    markRead: (ids: string[]) =>
      change(() => dashboardApi.InboxMessageMarkAsRead({ is_bulk: true, ids: listed(ids) }), 9006),
    markAllRead: () => change(() => dashboardApi.InboxMessageMarkAllAsRead({ msisdn }), 9008),
    remove: (ids: string[]) =>
      change(() => dashboardApi.InboxMessageDelete({ ids: listed(ids) }), 9018),
  };
}
