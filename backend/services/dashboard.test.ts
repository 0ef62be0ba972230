import { inboxOf } from '../data/inbox';
import { Call } from '../service';
import { State } from '../state';
import { dashboard } from './dashboard';

const [aisyah, daniel] = ['60123456789', '60112223344'];

test('nobody reads, marks or deletes the messages of others', async () => {
  const state = new State();
  const signIn = (number: string) =>
    new Call(state, state.openSession(state.personByNumber(number)!).token, '');
  const inbox = inboxOf(state.lines.get(aisyah)!);
  const [newest] = inbox;
  const { id, message_detail } = newest!;

  const stranger = signIn(daniel);
  await dashboard.InboxMessageMarkAsRead(stranger, { is_bulk: true, ids: [id] });
  await dashboard.InboxMessageDelete(stranger, { ids: [id] });
  const mark = { msisdn: aisyah, message_id: message_detail.id };
  expect(() => dashboard.InboxMessageMarkAsReadSpecific(stranger, mark)).toThrow('not belong');
  expect(() => dashboard.InboxMessageMarkAllAsRead(stranger, mark)).toThrow('not belong');
  expect([inbox[0], newest!.is_read]).toEqual([newest, 0]);

  await dashboard.InboxMessageMarkAsReadSpecific(signIn(aisyah), mark);
  await dashboard.InboxMessageDelete(signIn(aisyah), { ids: [id] });
  expect([inbox.includes(newest!), newest!.is_read]).toEqual([false, 1]);
});
