import { Call } from '../service';
import { State } from '../state';
import { findFunction } from '.';

test('a market knows its callers by its own tokens, until their session ends', async () => {
  const state = new State();
  const session = state.openSession(state.people[0]!);
  const ask = async (path: string, token?: string) => {
    const { run, market } = findFunction(path)!;
    return (await run(new Call(state, token, '', market), {})) as { message: number; token: string };
  };
  const { token } = await ask('/signon/tarvoByPassLogin', session.token);
  const searches = '/minimarket/api/getRecentSearch';

  expect(await ask(searches, token)).toMatchObject({ message: 8489 });
  await expect(ask(searches, session.token)).rejects.toThrow('expired');
  state.closeSession(session);
  await expect(ask(searches, token)).rejects.toThrow('expired');
});

test('a fixed address may name what it is about', () => {
  expect(findFunction('/v1/checkpoint')).toBeTruthy();
  expect(findFunction('/v1/checkpoint/more')).toBeUndefined();
});
