import { type DealerId, typeDealerId } from './dealerId';

const type = (text: string) =>
  [...text].reduce((id, letter) => typeDealerId(id, id.text + letter), {
    text: '',
    added: '',
  } as DealerId).text;

test.each([
  ['0123', '60123'],
  ['123', '60123'],
  ['60123', '60123'],
  ['019-888 7777', '60198887777'],
  ['12A', '12A'],
  ['12-A', '12-A'],
  ['12E4', '12E4'],
  ['KD1005', 'KD1005'],
])('%s typed letter by letter is %s', (typed, id) => expect(type(typed)).toBe(id));

test('a number that is pasted loses its plus', () =>
  expect(typeDealerId({ text: '', added: '' }, '+60 12 3').text).toBe('60123'));
