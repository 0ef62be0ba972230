import { extractExceptionMessage, failedResponseMessage, formatExtraErrors } from './messages';

const answered = (status: number, data?: unknown) => ({
  message: `Request failed with status code ${status}`,
  response: { status, data },
});
const server = 'Oops! Looks like we have encountered a problem.\nPlease try again.';

beforeEach(() => jest.spyOn(console, 'debug').mockImplementation());

test.each([
  [{ message: 'Network Error' }, 'A network error has occurred. Please try again later.'],
  [answered(400, { message: 'Number is barred' }), 'Number is barred'],
  [answered(500, { message: '' }), ''],
  [
    answered(422, { error: { pin: ['Too short', 'Not digits'], tac: ['Missing'] } }),
    '• Too short\n• Missing\n',
  ],
  [answered(422, { error: {} }), undefined],
  [answered(422, { error: { pin: null } }), 'Request failed with status code 422'],
  [answered(408, {}), 'Request time out'],
  [{ message: 'timeout of 30000ms exceeded', code: 'ECONNABORTED' }, 'Request time out'],
  [answered(502), server],
  [new Error('Plain'), 'Plain'],
  [undefined, undefined],
])('%j reads %j', (failure, text) => {
  expect(extractExceptionMessage(failure)).toBe(text);
});

test('what the person typed never reaches the log', () => {
  extractExceptionMessage(answered(401, { message: 'Wrong', password: 'Secret123' }));
  expect(JSON.stringify(jest.mocked(console.debug).mock.calls)).not.toContain('Secret123');
});

test('a refusal shows its detail before its payload and its own message', () => {
  expect(
    failedResponseMessage({ message_extra: { message: 'a' }, data: { message: 'b' }, message: 1 }),
  ).toBe('a');
  expect(failedResponseMessage({ data: {}, message: 1 })).toBeUndefined();
  expect(formatExtraErrors({ one: ['a', 'b'], two: ['c'] })).toBe('• a\nb\n• c');
});
