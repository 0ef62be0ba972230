import type { ZunoAdRecord } from '#/api/zunoApi';
import { AppConstants } from '#/config/appConstants';

interface Ad {
  id: string;
  title: string;
  summary: string;
  picture: string;
  logo?: string;
  points: number;
  nonHalal?: boolean;
  /** Shown in place of the usual message when the user gets the points. */
  surprise?: string;
  /** The answer does not say how many points the ad has brought. */
  isBrief?: boolean;
  /** The faulty record of the media that some advertisers send. */
  media?: string;
}

const gadgets = { logo: 'merchant-1.webp' };
const home = { logo: 'merchant-2.webp' };
const outdoors = { logo: 'merchant-3.webp' };

const shown: Omit<Ad, 'id'>[] = [
  {
    title: 'Kopi Senja: the cup at the end of the day',
    summary: 'Roasted in Ipoh, drunk at dusk.',
    picture: 'ad-kopi',
    points: 20,
  },
  {
    title: 'Two years of guarantee on every phone',
    summary: 'Meranti Gadgets, and a person who answers.',
    picture: 'product-1',
    points: 15,
    ...gadgets,
  },
  {
    title: 'The bar under the bridge is open again',
    summary: 'Live music each Friday, and a long list of wines.',
    picture: 'banner-3',
    points: 30,
    nonHalal: true,
  },
  {
    title: 'Light for long evenings',
    summary: 'Lamps by Rumah Senja.',
    picture: 'goods-bedside-lamp',
    points: 10,
    surprise: 'It is your lucky day: we have doubled your points to 20!',
    ...home,
  },
  {
    title: 'Run with us on Sunday',
    summary: 'Five kilometres around the lake, with Kaki Lima.',
    picture: 'goods-run-belt',
    points: 25,
    isBrief: true,
    ...outdoors,
  },
  { title: 'A word from our sponsor', summary: '', picture: '', points: 5, media: '' },
  {
    title: 'Rice that cooks itself',
    summary: 'Well, nearly.',
    picture: '',
    points: 10,
    media: '{"files": {',
    ...home,
  },
  {
    title: 'Sound without strings',
    summary: 'Drift earbuds, now in three colours.',
    picture: 'goods-drift-earbuds',
    points: 15,
    ...gadgets,
  },
];

const more = ['goods-yoga-mat', 'goods-trail-bottle', 'goods-travel-plug', 'goods-desk-fan'];
const later = Array.from({ length: 11 }, (_, at) => ({
  title: `Kaki Lima on the road, part ${at + 1}`,
  summary: 'What people carry who are always on the move.',
  picture: more[at % more.length]!,
  points: 5 + (at % 3) * 5,
  ...outdoors,
}));

export const ads: Ad[] = [...shown, ...later].map((ad, at) => ({ ...ad, id: `ad-${at + 1}` }));

/** All ads play this clip. */
const clip = { name: 'ad-kopi', seconds: 8 };

const page = (id: string) => `https://ads.example/visit/${id}`;

/** Returns the ad that has this link to its advertiser. */
export const adBehind = (link: string | undefined) => ads.find(({ id }) => page(id) === link);

/** Returns an ad in the format of the points programme. */
export function adRecord(origin: string, ad: Ad): ZunoAdRecord {
  const picture = (name: string) => `${origin}/${AppConstants.s3Credentials.bucket}/${name}`;
  const files = {
    thumb_url: picture(`${ad.picture}.webp`),
    media_original: { url: `${origin}/clips/${clip.name}`, duration: clip.seconds },
  };
  const logo = ad.logo && { files: { media_original: { thumb_url: picture(ad.logo) } } };
  return {
    ID: ad.id,
    OfferTitle: ad.title,
    OfferSummary: ad.summary,
    CreativeRewardCoins: ad.points,
    CreativeLandingUrl: page(ad.id),
    MediaCustomProperties: ad.media ?? JSON.stringify({ files, non_halal: ad.nonHalal }),
    ...(logo && { OfferLogo: JSON.stringify(logo) }),
  };
}
