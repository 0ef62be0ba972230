/*
 * Checks how much of a line's details its owner, a user who has it as a favourite, another user
 * and a guest can see.
 */
import { Call } from '../service';
import { BackendState } from '../state';
import { visibleLine } from './lines';

const [asker, favourite, stranger] = ['60123456789', '60198887777', '60183004455'];

/** Returns which facts about the line `of` the user `by`, or a guest, can see. */
function known(of: string, by?: string) {
  const state = new BackendState();
  const session = by && state.openSession(state.personByNumber(by)!);
  const line = state.lines.get(of)!;
  // Set here so that a hidden address shows that it was held back, not that it was missing.
  line.SubscriberInfo!.address = '1 Jalan Ampang';
  const seen = visibleLine(new Call(state, session ? session.token : undefined, ''), line);
  const { name, status, address } = seen.SubscriberInfo!;
  return { name: !!name, status: !!status, identity: !!address || !!seen.subscriberId };
}

// The second and last rows read the same line: its name is shown to the user who has it as a
// favourite, but not to a guest.
test.each([
  ['an own line', asker, asker, { name: true, status: true, identity: true }],
  ['a favourite', favourite, asker, { name: true, status: true, identity: false }],
  ["a stranger's line", stranger, asker, { name: false, status: true, identity: false }],
  ['a line, to a guest', favourite, undefined, { name: false, status: true, identity: false }],
])('tells of %s only what its reader may know', (_, of, by, expected) => {
  expect(known(of, by)).toEqual(expected);
});
