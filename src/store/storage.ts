import { AppConstants } from '#/config/appConstants';
import { credentialStore } from '#/platform/credentialStore';
import { keyValueStore } from '#/platform/keyValueStore';

const { keyChain, language } = AppConstants;

/**
 * Everything that the app keeps on the device: `secret` entries lie in the credential store, the
 * others in the key-value store; all but `device` entries go when the session ends.
 */
const entries = {
  // The session
  superUser: { secret: true },
  superToken: { secret: true },
  token: { secret: true },
  userId: {},
  MSISDN: {},
  [keyChain.tarvoId]: { secret: true },
  [keyChain.userSelfcare]: { secret: true },
  [keyChain.firebase]: { secret: true },
  superAppFirebaseToken: {},
  isUserFam: {},
  cookie: {},
  searchResult: {},
  '@search_Key': {},
  /** "true" = what the lines hold has changed since it was read. */
  reloadLines: {},

  // The sign-ons that the session carries into the markets and the points programme
  [keyChain.minimarket]: { secret: true },
  [keyChain.bexamarket]: { secret: true },
  ZUNOEmail: { secret: true },
  ZUNOPassword: { secret: true },
  zunoPointAccessToken: { secret: true },

  // A dealer's own session, which outlives the customer's
  bexaToken: { secret: true, device: true },
  bexaEmail: { device: true },

  // What belongs to the device, whoever is signed in
  /** A sign-out of which the server does not know yet. */
  openSignOut: { secret: true, device: true },
  '@storage_Key': { device: true },
  [language]: { device: true },
  walkThrough: { device: true },
  alreadyLaunched: { device: true },
  createSession: { device: true },
  /** The push message that was opened last. */
  openedMessage: { device: true },
  /** The next start opens the sign-in: the session expired. */
  signInNext: { device: true },
  /** The app has started itself anew, and was not launched. */
  restarted: { device: true },
  showPromotionNewsModal: { device: true },
  [keyChain.defaultLanguage]: { secret: true, device: true },
  [keyChain.dashBoardWalkThrough]: { secret: true, device: true },
  [keyChain.wexo]: { secret: true, device: true },
  [keyChain.firstLogin]: { secret: true, device: true },
} as const satisfies Record<string, { secret?: true; device?: true }>;

export type StoredKey = keyof typeof entries;

const keys = Object.keys(entries) as StoredKey[];
const storeOf = (key: StoredKey) => ('secret' in entries[key] ? credentialStore : keyValueStore);

/** An entry that cannot be read counts as absent; one that cannot be written is lost, no more. */
export const storage = {
  read: (key: StoredKey): Promise<string | null> =>
    storeOf(key)
      .get(key)
      .catch(() => null),

  async readJson<Value>(key: StoredKey): Promise<Value | null> {
    try {
      return JSON.parse((await storage.read(key)) ?? 'null');
    } catch {
      return null;
    }
  },

  write: (key: StoredKey, value: string): Promise<void> =>
    storeOf(key)
      .set(key, value)
      .catch(() => {}),

  writeJson: (key: StoredKey, value: unknown): Promise<void> =>
    storage.write(key, JSON.stringify(value)),

  remove: (key: StoredKey): Promise<void> =>
    storeOf(key)
      .remove(key)
      .catch(() => {}),

  /** Removes all that belongs to the session; one entry that stays does not keep the others. */
  removeSession: () =>
    Promise.all(keys.filter((key) => !('device' in entries[key])).map(storage.remove)),

  /** iOS keeps secrets when the app is removed; the next owner of the phone must not find them. */
  async removeEarlierSecrets() {
    // A read that failed does not say that this is the first start.
    const launched = await keyValueStore.get('alreadyLaunched').catch(() => 'perhaps');
    if (launched) return;
    await Promise.all(keys.filter((key) => 'secret' in entries[key]).map(storage.remove));
    await storage.write('alreadyLaunched', 'true');
  },
};
