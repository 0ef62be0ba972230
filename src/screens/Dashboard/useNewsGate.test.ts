import { newsIsDue } from './useNewsGate';

const at = (day: string) => new Date(`${day}T00:00:00`);
const gate = (day: string, counter: number) => ({
  date: at(day).toISOString(),
  shouldShow: counter === 0,
  counter,
});

test.each([
  ['on the first day, until it has come', gate('2025-06-10', 0), true],
  ['not twice a day', gate('2025-06-10', 1), false],
  ['on the next day', gate('2025-06-09', 1), true],
  ['after a day to come, on which the clock once stood', gate('2037-06-12', 1), true],
])('news is due %s', (_, record, due) => {
  expect(newsIsDue(record, at('2025-06-10'))).toBe(due);
});
