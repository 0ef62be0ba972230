/** The operator's pages know Chinese as "cn"; every other language keeps its code. */
export const pageLanguage = (locale: string) => (locale === 'ch' ? 'cn' : locale);

/** The address of a content page in the person's language. */
export const inLanguage = (page: string, locale: string) =>
  `${page}?language=${pageLanguage(locale)}`;

/**
 * The address of a web page as a person or a service writes it: "example.com" gets its scheme, and
 * anything but a web page (a script, a file, another app's link) gives nothing.
 */
export function webAddress(text: string | null | undefined): string | undefined {
  const address = text?.trim() ?? '';
  if (/^https?:\/\/[^/]/i.test(address)) return address;
  // A build that is served with its back end knows its pages by their path alone.
  if (/^\/(?!\/)/.test(address)) return address;
  const hasScheme = /^[a-z][a-z\d+.-]*:(?!\d{1,5}(\/|$))/i.test(address);
  return hasScheme || !/^[^\s/]/.test(address) ? undefined : `https://${address}`;
}

/**
 * What the phone may be asked for: a web page, a call, a mail, a place on the map, or a screen of this app, which
 * decides itself what its links may open.
 */
export const outsideAddress = (text: string | null | undefined) =>
  /^(tel|mailto|geo|maps|kestreltarvo):[^\s]/i.test(text?.trim() ?? '')
    ? text!.trim()
    : webAddress(text);
