import { lengthText, playedShare, timeLeft, toAd } from './ads';

const still = 'https://ads.example/still.webp';
const video = { url: 'https://ads.example/ad.mp4', duration: 30 };
const files = { thumb_url: still, media_original: video };
const text = JSON.stringify;

test.each([
  [
    'a record',
    text({ files, non_halal: true }),
    { image: still, mediaUrl: video.url, nonHalal: true },
  ],
  [
    'a list',
    text([{ custom_properties: { files }, non_halal: true }]),
    { mediaUrl: video.url, nonHalal: false },
  ],
  ['a video alone', text({ files: { media_original: video } }), { image: null, duration: 30 }],
  [
    'a still alone',
    text({ files: { thumb_url: still } }),
    { image: still, mediaUrl: null, duration: '0' },
  ],
  ['nothing', '', { image: null, mediaUrl: null, duration: '0', nonHalal: false }],
  ['broken text', '{"files": {', { mediaUrl: null }],
  ['null', 'null', { mediaUrl: null }],
])('an ad whose media are %s', (_, MediaCustomProperties, expected) => {
  expect(toAd({ ID: 7, MediaCustomProperties })).toMatchObject({ id: 7, ...expected });
});

test.each([
  ['{"files": {"media_original": {"thumb_url": "logo.webp"}}}', 'logo.webp'],
  ['{"files": {}}', null],
  ['logo.webp', null],
  [undefined, null],
])('the logo in %s', (OfferLogo, thumbnail) => {
  expect(toAd({ ID: 7, OfferLogo }).thumbnail).toBe(thumbnail);
});

test.each([
  [5, '0:05'],
  ['60', '1:00'],
  [3725, '1:2:05'],
  ['0', '0:00'],
  ['soon', '0:00'],
  [undefined, '0:00'],
])('the length %s reads %s', (duration, shown) => expect(lengthText(duration)).toBe(shown));

test.each([
  [75, 0, '01:15'],
  ['700', 0.4, '11:39'],
  [3725, 0, '01:02:05'],
  [30, 30, '00:00'],
  [8, 9.2, '00:00'],
  [undefined, 3, '00:00'],
])('of %s seconds, %s played, there is left %s', (duration, position, left) =>
  expect(timeLeft(duration, position)).toBe(left),
);

test('the played share is 0 when the ad runs longer than its length, or has none', () => {
  expect([playedShare('30', 15), playedShare(8, 9), playedShare(0, 0)]).toEqual([0.5, 0, 0]);
});
