import type { ZunoAdRecord } from '#/api/zunoApi';

/** An ad, as the home and the player need it. */
export interface ZunoAd {
  id: string | number;
  title?: string;
  summary?: string;
  description?: string;
  points?: number | string;
  landingPage?: string;
  image: string | null;
  mediaUrl: string | null;
  /** In seconds, as the advertiser states it. The video itself may be longer or shorter. */
  duration: number | string;
  /** The advertiser's logo. */
  thumbnail: string | null;
  nonHalal: boolean;
}

interface File {
  url?: string;
  duration?: number | string;
  thumb_url?: string;
}
interface Media {
  /** The videos, and beside them `thumb_url`, the address of a still picture. */
  files?: { thumb_url?: string; media_original?: File };
  non_halal?: boolean;
}

/** Parses a JSON text. Returns null for a broken one: advertisers write these texts themselves. */
function read<Content>(text: string | undefined): Content | null {
  try {
    return JSON.parse(text || 'null') as Content;
  } catch {
    return null;
  }
}

export function toAd(record: ZunoAdRecord): ZunoAd {
  const media = read<Media | { custom_properties?: Media }[]>(record.MediaCustomProperties);
  const logo = read<Media>(record.OfferLogo);
  const files = Array.isArray(media) ? media[0]?.custom_properties?.files : media?.files;
  const videos = Object.values(files ?? {}) as File[];
  return {
    id: record.ID,
    title: record.OfferTitle,
    summary: record.OfferSummary,
    description: record.OfferSummary,
    points: record.CreativeRewardCoins,
    landingPage: record.CreativeLandingUrl,
    image: files?.thumb_url ?? null,
    mediaUrl: videos.find((file) => file?.url)?.url ?? null,
    duration: videos.find((file) => file?.duration)?.duration ?? '0',
    thumbnail: logo?.files?.media_original?.thumb_url || null,
    nonHalal: (!Array.isArray(media) && media?.non_halal) || false,
  };
}

const two = (value: number) => String(value).padStart(2, '0');

const parts = (seconds: number) => [
  Math.floor(seconds / 3600),
  Math.floor(seconds / 60) % 60,
  Math.floor(seconds) % 60,
];

/** Formats the length of an ad as "1:05". An unknown length is "0:00". */
export function lengthText(duration: unknown) {
  const [hours, minutes, seconds] = parts(Number(duration) > 0 ? Number(duration) : 0);
  return `${hours ? `${hours}:` : ''}${minutes}:${two(seconds!)}`;
}

/** Formats the time that is left of an ad as "01:05". */
export function timeLeft(duration: unknown, position: number) {
  const [hours, ...rest] = parts(Math.max(Number(duration) - position || 0, 0));
  return [...(hours ? [hours] : []), ...rest].map(two).join(':');
}

/** Returns how much of an ad has been played, from 0 to 1. Returns 0 once the video runs longer than `duration`. */
export const playedShare = (duration: unknown, position: number) =>
  Number(duration) >= position ? position / Number(duration) || 0 : 0;
