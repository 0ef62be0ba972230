import { linkScheme } from '#/config/linkScheme';

const appLink = `${linkScheme}://?`;

export const decode = (text: string) => {
  try {
    return decodeURIComponent(text);
  } catch {
    return text; // a broken escape shows as it is
  }
};

/** The value of `key` in one of the app's own links, or null. */
export function getQueryParamValue(url: string, key: string): string | null {
  for (const part of url.replace(appLink, '').split('&')) {
    const [name = '', value = ''] = part.split('=');
    if (decode(name) === key) return decode(value);
  }
  return null;
}

/** In links a missing value is the text "null". */
export const convertType = <T>(value: T): T | null => (value === 'null' ? null : value);

/** A game that a purchase has won. It can be played when no field is null. */
export interface LuckyDrawGameData {
  gameUrl: string | null;
  code: string | null;
  token: string | null;
}

/** Reads the won game from the link in a purchase's answer. */
export function gameDataOf(url: string): LuckyDrawGameData {
  const read = (key: string) => convertType(getQueryParamValue(url, key));
  return { gameUrl: read('game_url'), code: read('code'), token: read('token') };
}
