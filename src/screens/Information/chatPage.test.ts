/** @jest-environment node */
import { AppConfig } from '#/config/appConfig';
import { fromBase64 } from '#/utils/base64';
import { chatFor, isChatPage } from './chatPage';

test.each([
  ['https://chat.example/talk?x=1', 'chat.example', true],
  ['https://eu.chat.example/', 'https://chat.example/talk', true],
  ['https://CHAT.example/', 'chat.example', true],
  ['http://chat.example/', 'chat.example', false],
  ['https://evil.example/?from=chat.example', 'chat.example', false],
  ['https://evilchat.example/', 'chat.example', false],
  ['https://chat.example.evil.example/', 'chat.example', false],
  ['https://chat.example@evil.example/', 'chat.example', false],
  ['https://chat.example/', '', false],
  ['javascript:alert(1)', 'chat.example', false],
])('%p is a page of the chat at %p: %p', (address, domain, expected) =>
  expect(isChatPage(address, domain)).toBe(expected),
);

test('only a page of the chat gets the token', () => {
  const url = 'https://chat.example/talk?lang=en';
  const known = chatFor(url, 'chat.example', 'tökén');
  const handed = known.address.slice(`${url}&bsparams=`.length);
  expect(JSON.parse(fromBase64(handed))).toEqual({ token: 'tökén' });
  const told = ['chat.example', 'eu.chat.example', 'evil.example', 'evilchat.example'].filter(
    (hostname) => {
      const token = jest.fn();
      new Function('window', 'location', known.script!)(
        { app: { update: { token } } },
        { hostname },
      );
      return token.mock.calls[0]?.[0] === handed;
    },
  );
  expect(told).toEqual(['chat.example', 'eu.chat.example']);

  expect(chatFor(url, 'chat.example')).toEqual({ address: url, domain: 'chat.example' });
  expect(chatFor(url, 'other.example', 'token').address).toBe(url);
  expect(isChatPage(`${AppConfig.apiUrl}chat`, new URL(AppConfig.apiUrl).hostname)).toBe(true);
});
