/**
 * A browser has no credential store. This stand-in keeps the secrets in the tab's session storage:
 * they survive a reload and go with the tab, but any script of the page can read them. It is good
 * enough to develop and test with; people get the app on a phone.
 */
export const credentialStore = {
  get: async (key: string) => sessionStorage.getItem(key),
  set: async (key: string, value: string) => sessionStorage.setItem(key, value),
  remove: async (key: string) => sessionStorage.removeItem(key),
};
