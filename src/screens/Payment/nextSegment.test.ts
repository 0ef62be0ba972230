import { nextSegment, type Shown } from './nextSegment';

const [own, friend] = ['60123456789', '60112223344'];
const asked = { subRoute: 1 };
const shown: Shown = { value: 3, handed: {}, selected: own, params: asked, turn: 5 };
const none = { msisdn: undefined, favouriteAmount: 0 };

test.each<[string, Parameters<typeof nextSegment>[1], Partial<Shown>]>([
  ['a visit', { params: {}, selected: own }, {}],
  ['a request that was followed already', { params: asked, selected: own }, {}],
  [
    'the same request again',
    { params: { subRoute: 1 }, selected: own },
    { value: 1, handed: none, turn: 6 },
  ],
  [
    "a friend's bill",
    { params: { subRoute: '0', msisdn: friend, favouriteAmount: '45.5' }, selected: own },
    { value: 0, handed: { msisdn: friend, favouriteAmount: 45.5 }, turn: 6 },
  ],
  [
    'a number alone',
    { params: { msisdn: Number(friend) }, selected: own },
    { value: 3, handed: { ...none, msisdn: friend }, turn: 6 },
  ],
  ['an unknown segment', { params: { subRoute: 9 }, selected: own }, {}],
  ['validity', { params: { subRoute: 4 }, selected: own }, { value: 4, handed: none, turn: 6 }],
  [
    'validity for a postpaid line, which has none',
    { params: { subRoute: 4 }, selected: own, line: { msisdn: own, userType: 'POSTPAID' } },
    { value: 0, handed: {}, turn: 6 },
  ],
  [
    'another line',
    { params: {}, selected: friend, hadCard: true },
    { value: 3, handed: {}, selected: friend, turn: 6 },
  ],
])('%s', (_, now, next) => {
  expect(nextSegment(shown, now)).toMatchObject({ ...shown, params: expect.anything(), ...next });
});

test('lines that are loaded late leave the form as it is', () => {
  const early = { ...shown, selected: undefined };
  expect(nextSegment(early, { params: {}, selected: own })).toMatchObject({
    selected: own,
    turn: 5,
  });
  expect(nextSegment(shown, { params: {}, selected: own })).toBe(shown);
});
