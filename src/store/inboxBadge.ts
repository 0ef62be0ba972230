import { dashboardApi } from '#/api/dashboardApi';
import { root } from './actions';
import { getStore } from './store';

/** Shows a badge on the inbox while any of the lines has an unread message. */
export async function countUnread() {
  const { dispatch, getState } = getStore()!;
  const { lineNumbers, messageCounter } = getState().root;
  if (!lineNumbers?.[0]) return;
  const { msisdn_message_status: counters } = await dashboardApi.getInboxMessage({
    msisdn: lineNumbers[0],
    msisdn_message_status: lineNumbers,
    page: 1,
    limit: 10,
  });
  const hasUnread = counters?.length
    ? counters.some(({ unread_counter }) => unread_counter > 0)
    : messageCounter > 0;
  dispatch(root.updateMessageCounters(hasUnread ? 1 : 0));
}
