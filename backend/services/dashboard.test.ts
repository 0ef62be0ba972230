/*
 * Checks that a signed-in stranger cannot change the inbox of another person, and that the same
 * calls work for the owner.
 */
import { inboxOf } from '../data/inbox';
import { Call } from '../service';
import { BackendState } from '../state';
import { dashboardService } from './dashboard';

const [aisyah, daniel] = ['60123456789', '60112223344'];

test('nobody reads, marks or deletes the messages of others', async () => {
  const state = new BackendState();
  const signIn = (number: string) =>
    new Call(state, state.openSession(state.personByNumber(number)!).token, '');
  const inbox = inboxOf(state.lines.get(aisyah)!);
  const [newest] = inbox;
  const { id, message_detail } = newest!;

  const stranger = signIn(daniel);
  // The calls that take only ids do not fail for a stranger; they find no message to change. Those
  // that name a number throw instead.
  await dashboardService.InboxMessageMarkAsRead(stranger, { is_bulk: true, ids: [id] });
  await dashboardService.InboxMessageDelete(stranger, { ids: [id] });
  const mark = { msisdn: aisyah, message_id: message_detail.id };
  expect(() => dashboardService.InboxMessageMarkAsReadSpecific(stranger, mark)).toThrow(
    'not belong',
  );
  expect(() => dashboardService.InboxMessageMarkAllAsRead(stranger, mark)).toThrow('not belong');
  // The message must still be first and unread after all four attempts.
  expect([inbox[0], newest!.is_read]).toEqual([newest, 0]);

  // The owner's success shows that the ids above were right. The same inbox array can be checked
  // again because deleting changes it in place.
  await dashboardService.InboxMessageMarkAsReadSpecific(signIn(aisyah), mark);
  await dashboardService.InboxMessageDelete(signIn(aisyah), { ids: [id] });
  expect([inbox.includes(newest!), newest!.is_read]).toEqual([false, 1]);
});
