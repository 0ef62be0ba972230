import { cycleOf, monthsOf } from './buffet';

const history = [
  { yearmonth: '2026-05-01', volume: '10.1GB', addOn: 'RM 15' },
  { yearmonth: '2026-04-01', volume: '20GB', addOn: 'RM 25' },
  { yearmonth: '2026-05-01', volume: '2.2 GB', addOn: 'RM 5' },
];

test('each month is offered once, in the order of the history', () => {
  expect(monthsOf([...history, { yearmonth: '202603', volume: '', addOn: '' }])).toEqual([
    { value: '2026-05-01', label: 'May 2026' },
    { value: '2026-04-01', label: 'April 2026' },
    { value: '202603', label: 'March 2026' },
  ]);
});

test.each([
  ['K89DB', 50, 62.3],
  ['K39-59', 30, 42.3],
  ['LECTRA35', 20, 32.3],
  ['lectra35', 0, 12.3],
  [undefined, 0, 12.3],
])('the plan %p starts with %p GB and has %p GB in all', (plan, base, total) =>
  expect(cycleOf(history, '2026-05-01', plan)).toMatchObject({ base, received: 12.3, total }),
);
