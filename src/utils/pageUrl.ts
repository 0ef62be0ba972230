import { isOwnLink } from '#/config/linkScheme';

/** The operator's pages use "cn" for Chinese. The other languages have the app's codes. */
export const pageLanguage = (locale: string) => (locale === 'ch' ? 'cn' : locale);

/** The address of a content page in the user's language. */
export const inLanguage = (page: string, locale: string) =>
  `${page}?language=${pageLanguage(locale)}`;

/**
 * The address of a web page, from a text that a user or a service wrote: "example.com" gets its scheme.
 * Returns undefined for anything that is not a web page: a script, a file, a link into another app.
 */
export function webAddress(text: string | null | undefined): string | undefined {
  const address = text?.trim() ?? '';
  if (/^https?:\/\/[^/]/i.test(address)) return address;
  // In a build served together with its back end, pages have a path only.
  if (/^\/(?!\/)/.test(address)) return address;
  const hasScheme = /^[a-z][a-z\d+.-]*:(?!\d{1,5}(\/|$))/i.test(address);
  return hasScheme || !/^[^\s/]/.test(address) ? undefined : `https://${address}`;
}

/**
 * An address that may be opened outside the app: a web page, a call, a mail or a place on the map. Links of
 * this app are allowed, too: the app itself decides what they may open.
 */
export function outsideAddress(text: string | null | undefined) {
  const address = text?.trim() ?? '';
  const leadsOut = /^(tel|mailto|geo|maps):[^\s]/i.test(address) || isOwnLink(address);
  return leadsOut ? address : webAddress(text);
}
