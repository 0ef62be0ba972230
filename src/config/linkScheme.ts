/** The scheme of the app's own links. `app.config.ts` registers it with the phones. */
export const linkScheme = 'kestreltarvo';

export const isOwnLink = (link: string) => link.toLowerCase().startsWith(`${linkScheme}:`);
