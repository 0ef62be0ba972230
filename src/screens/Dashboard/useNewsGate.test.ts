import { newsIsDue } from './useNewsGate';

const at = (day: string) => new Date(`${day}T00:00:00`);
const gate = (day: string, counter: number) => ({
  date: at(day).toISOString(),
  shouldShow: counter === 0,
  counter,
});

test.each([
  ['on the first day, until it was fetched', gate('2025-06-10', 0), true],
  ['not twice a day', gate('2025-06-10', 1), false],
  ['on the next day', gate('2025-06-09', 1), true],
  [
    'when the last fetch was in the future, because the clock was wrong',
    gate('2037-06-12', 1),
    true,
  ],
])('news is due %s', (_, record, due) => {
  expect(newsIsDue(record, at('2025-06-10'))).toBe(due);
});
