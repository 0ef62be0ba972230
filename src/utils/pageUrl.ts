/** The operator's pages know Chinese as "cn"; every other language keeps its code. */
export const pageLanguage = (locale: string) => (locale === 'ch' ? 'cn' : locale);

/** The address of a content page in the person's language. */
export const inLanguage = (page: string, locale: string) =>
  `${page}?language=${pageLanguage(locale)}`;
