const offerNames: Record<string, string> = { 'Quilo Offer': 'Orvia', Tigra: 'Orvia_FC' };

/** The display name of an offer code. */
export const offerCodeManager = (code: string) => offerNames[code] ?? code;

const byteUnits = ['Bytes', 'KB', 'MB', 'GB', 'TB'] as const;

export function convertBytes(count: number | string, unit: (typeof byteUnits)[number] = 'MB') {
  return Number(count) === 0 ? count : Number(count) / 1024 ** byteUnits.indexOf(unit);
}

/** Returns true when exactly one of the needles is in the text. */
export const contains = (text: string | null | undefined, needles: readonly string[]) =>
  text != null && needles.filter((needle) => text.includes(needle)).length === 1;

/** Changes the address of a picture on iOS only, which loads another format. */
export function checkReplace<T extends string | null | undefined>(
  platform: string,
  text: T,
  pattern: RegExp | string,
  replacement: string,
) {
  return platform === 'ios' && text ? text.replace(pattern, replacement) : text;
}

/** Puts commas between the thousands, in every run of digits. */
export const formatNumber = (value: number | string) =>
  String(value).replace(/\d(?=(\d{3})+(?!\d))/g, '$&,');
