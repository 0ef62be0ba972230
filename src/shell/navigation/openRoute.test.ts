import { type ScreenLoader, stack, type Tab, tabs } from '#/utils/routeTable';
import {
  closeCovered,
  currentEntry,
  openRoute,
  pushRoute,
  type State,
  stepBack,
} from './openRoute';

const screen: ScreenLoader = () => () => null;
const tab = (content: Tab['content']): Tab => ({ content, label: '', icon: 'home' });
const look = { look: 'selfCare', swipe: true } as const;

const tree = stack({
  SuperApp: tabs(
    {
      SuperMain: tab(stack({ HomeSuperApp: screen, TopUpEwallet: screen })),
      Activity: tab(stack({ SuperAppActivityHome: screen })),
    },
    look,
  ),
  SuperAppDashBoardScreen: tabs(
    {
      Home: tab(screen),
      TopUp: tab(stack({ PayBillMain: screen, SelectList: screen, VerifyAccount: screen })),
    },
    look,
  ),
  MyKestrel: stack({ Hub: screen, Activity: screen }),
  lineAccount: stack({ lineAccount: screen, ChangePlan: screen }),
  Auth: stack({ Landing: screen, SignIn: screen, Otp: screen }, { initial: 'SignIn' }),
  SelectList: screen,
  PIN: screen,
});

const start: State = { routes: [{ key: 'app', name: 'SuperApp' }], index: 0 };

/** The names on screen from the root inward, as "SuperApp > SuperMain > HomeSuperApp". */
const shown = (state: State): string => {
  const entry = state.routes[state.index ?? state.routes.length - 1]!;
  return entry.state ? `${entry.name} > ${shown(entry.state)}` : entry.name;
};

function go(...names: (string | [string, object])[]) {
  return names.reduce<State>((state, step) => {
    const [name, params] = typeof step === 'string' ? [step, undefined] : step;
    return openRoute(tree, state, undefined, name, params as never) ?? state;
  }, start);
}

test.each([
  [['PIN'], 'PIN'],
  [['Auth', 'Otp', 'SuperMain'], 'SuperApp > SuperMain'],
  [['Otp'], 'Auth > Otp'],
  [['TopUp'], 'SuperAppDashBoardScreen > TopUp'],
  [['TopUp', 'SelectList'], 'SuperAppDashBoardScreen > TopUp > SelectList'],
  [['PIN', 'SelectList'], 'SelectList'],
  [['VerifyAccount'], 'SuperAppDashBoardScreen > TopUp > VerifyAccount'],
  [['MyKestrel', 'Activity'], 'MyKestrel > Activity'],
  [['PIN', 'Activity'], 'SuperApp > Activity'],
  [['PIN', 'Loading'], 'PIN'],
] as const)('%j leads to %s', (names, expected) => {
  expect(shown(go(...names))).toBe(expected);
});

test('a tab keeps the params that a later request does not give', () => {
  const state = go(['TopUp', { subRoute: 1, msisdn: '60111' }], ['TopUp', { subRoute: 3 }]);
  expect(currentEntry(state).params).toEqual({ subRoute: 3, msisdn: '60111' });
});

test('the line account shows the number of the latest request, from inside and from outside', () => {
  const params = (...steps: Parameters<typeof go>) => currentEntry(go(...steps)).params;
  const first: [string, object] = ['lineAccount', { msisdn: '601' }];
  const second: [string, object] = ['lineAccount', { msisdn: '602' }];
  expect(params(first)).toEqual({ msisdn: '601' });
  expect(params(first, 'ChangePlan', second)).toEqual({ msisdn: '602' });
  expect(params(first, 'ChangePlan', 'PIN', second)).toEqual({ msisdn: '602' });
});

test('a screen that leads on as soon as it opens keeps what it was opened with', () => {
  const account = { key: 'account', name: 'lineAccount', params: { msisdn: '601' } };
  const undrawn: State = { routes: [start.routes[0]!, account], index: 1 };
  const above = openRoute(tree, undrawn, undefined, 'ChangePlan')!;
  expect(shown(above)).toBe('lineAccount > ChangePlan');
  expect(currentEntry(openRoute(tree, above, undefined, 'lineAccount')!).params).toEqual({
    msisdn: '601',
  });
});

test('returning to an open entry closes what lay above it; with other params it begins anew', () => {
  const opened = go(['PIN', { line: { msisdn: '601' }, verifyPIN: true }]);
  const covered = openRoute(tree, opened, undefined, 'SelectList')!;
  const pin = (params: object) => {
    const { routes } = openRoute(tree, covered, undefined, 'PIN', params as never)!;
    expect(routes.map(({ name }) => name)).toEqual(['SuperApp', 'PIN']);
    return routes[1]!;
  };
  expect(pin({ line: { msisdn: '601' } }).key).toBe(opened.routes[1]!.key);

  const other = pin({ line: { msisdn: '602' } });
  expect(other.key).not.toBe(opened.routes[1]!.key);
  expect(other.params).toEqual({ line: { msisdn: '602' }, verifyPIN: true });
});

test('a request with params finds the first screen of a tab, a tap on it what was left open', () => {
  const left = go('TopUp', 'VerifyAccount', 'Home');
  const then = (params?: object) =>
    shown(openRoute(tree, left, undefined, 'TopUp', params as never)!);
  expect(then()).toBe('SuperAppDashBoardScreen > TopUp > VerifyAccount');
  expect(then({ subRoute: 1 })).toBe('SuperAppDashBoardScreen > TopUp > PayBillMain');
});

test('a push opens the same route once more', () => {
  const once = go('PIN');
  const twice = pushRoute(tree, once, undefined, 'PIN')!;
  expect(twice.routes.map(({ name }) => name)).toEqual(['SuperApp', 'PIN', 'PIN']);
});

test('a push opens over the caller what a tab holds, too', () => {
  const state = pushRoute(tree, go('PIN'), undefined, 'Activity')!;
  expect(state.routes.map(({ name }) => name)).toEqual(['SuperApp', 'PIN', 'MyKestrel']);
  expect(shown(state)).toBe('MyKestrel > Activity');
});

test('a step of a flow can close those that led to it', () => {
  const state = go('PIN', 'SelectList', ['Auth', {}]);
  const inner = state.routes[3]!.key!;
  const names = (steps: number) => stepBack(state, inner, steps).routes.map(({ name }) => name);
  expect(names(2)).toEqual(['SuperApp', 'PIN']);
  expect(names(9)).toEqual(['SuperApp']);
});

test('a route that holds a stack has a screen that can be waited for', () => {
  expect(currentEntry(go('lineAccount')).key).toBeTruthy();
  expect(currentEntry(go('Otp')).key).toBeTruthy();
});

test('a screen inside a closed stack leads back to where the person was', () => {
  expect(
    go('Otp')
      .routes.at(-1)!
      .state!.routes.map(({ name }) => name),
  ).toEqual(['Otp']);
});

test('a covered screen that asks late closes itself, not the one in front', () => {
  const names = (state: State) => state.routes.map(({ name }) => name);
  const state = go('PIN', 'SelectList');
  expect(names(closeCovered(state, state.routes[1]!.key!))).toEqual(['SuperApp', 'SelectList']);
  expect(names(closeCovered(state, 'PIN'))).toEqual(['SuperApp', 'SelectList']);
  expect(names(closeCovered(state, 'gone'))).toEqual(names(state));

  const nested = go('TopUp', 'VerifyAccount');
  const inner = nested.routes[1]!.state!.routes.find(({ name }) => name === 'TopUp')!.state!;
  const left = closeCovered(nested, inner.routes[1]!.key!);
  expect(shown(left)).toBe('SuperAppDashBoardScreen > TopUp > PayBillMain');
});
