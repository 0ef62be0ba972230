import { AppConstants } from '#/config/appConstants';
import { credentialStore } from '#/platform/credentialStore';
import { keyValueStore } from '#/platform/keyValueStore';

const { keyChain, language } = AppConstants;

/**
 * Everything that the app keeps on the device: `secret` entries lie in the credential store, the
 * others in the key-value store; `session` entries go when the session ends.
 */
const entries = {
  // The session
  superUser: { secret: true, session: true },
  superToken: { secret: true, session: true },
  token: { secret: true, session: true },
  userId: { session: true },
  MSISDN: { session: true },
  [keyChain.tarvoId]: { secret: true, session: true },
  [keyChain.userSelfcare]: { secret: true, session: true },
  [keyChain.firebase]: { secret: true, session: true },
  superAppFirebaseToken: { session: true },
  isUserFam: { session: true },
  cookie: { session: true },
  searchResult: { session: true },
  '@search_Key': { session: true },
  /** "true" = what the lines hold has changed since it was read. */
  reloadLines: { session: true },

  // The sign-ons that the session carries into the markets and the points programme
  [keyChain.minimarket]: { secret: true, session: true },
  [keyChain.bexamarket]: { secret: true, session: true },
  bexaToken: { secret: true, session: true },
  bexaEmail: { session: true },
  ZUNOEmail: { secret: true, session: true },
  ZUNOPassword: { secret: true, session: true },
  zunoPointAccessToken: { secret: true, session: true },

  // What belongs to the device, whoever is signed in
  '@storage_Key': {},
  [language]: {},
  walkThrough: {},
  alreadyLaunched: {},
  createSession: {},
  /** The next start opens the sign-in: the session expired. */
  signInNext: {},
  /** The app has started itself anew, and was not launched. */
  restarted: {},
  showPromotionNewsModal: {},
  [keyChain.defaultLanguage]: { secret: true },
  [keyChain.dashBoardWalkThrough]: { secret: true },
  [keyChain.wexo]: { secret: true },
  [keyChain.firstLogin]: { secret: true },
} as const satisfies Record<string, { secret?: true; session?: true }>;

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
    Promise.all(keys.filter((key) => 'session' in entries[key]).map(storage.remove)),

  /** iOS keeps secrets when the app is removed; the next owner of the phone must not find them. */
  removeSecrets: () =>
    Promise.all(keys.filter((key) => 'secret' in entries[key]).map(storage.remove)),
};
