import { viewed } from './viewed';

const viewer = 'https://viewer.example/?url=';
const terms = 'https://bank.example/a b.pdf';

test.each([
  [terms, 'android', viewer, `${viewer}${terms}`],
  [
    'https://bank.example/?a=1&b=%20.pdf',
    'android',
    viewer,
    `${viewer}https://bank.example/?a=1%26b=%2520.pdf`,
  ],
  ['https://bank.example/TERMS.PDF', 'android', viewer, 'https://bank.example/TERMS.PDF'],
  [terms, 'ios', viewer, terms],
  [terms, 'android', '', terms],
])('%p on %s with the viewer %p opens %p', (address, system, by, opened) =>
  expect(viewed(address, system, by)).toBe(opened),
);
