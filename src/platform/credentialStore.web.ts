/**
 * A browser has no credential store. This replacement keeps the secrets in the tab's session storage. They
 * survive a reload and are removed with the tab, but any script of the page can read them. That is good
 * enough for development and tests; customers use the app on a phone.
 */
export const credentialStore = {
  get: async (key: string) => sessionStorage.getItem(key),
  set: async (key: string, value: string) => sessionStorage.setItem(key, value),
  remove: async (key: string) => sessionStorage.removeItem(key),
};
