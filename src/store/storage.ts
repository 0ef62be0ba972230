import { AppConstants } from '#/config/appConstants';
import { credentialStore } from '#/platform/credentialStore';
import { keyValueStore } from '#/platform/keyValueStore';

const { keyChain, language } = AppConstants;

/**
 * Everything that the app keeps on the device. `secret` entries are in the credential store, the others in
 * the key-value store. When the session ends, all entries except the `device` ones are removed.
 */
const entries = {
  // The session
  superUser: { secret: true },
  superToken: { secret: true },
  token: { secret: true },
  userId: {},
  MSISDN: {},
  /** The token and the user once more, for the start screen of the first generation. */
  [keyChain.tarvoId]: { secret: true },
  [keyChain.userSelfcare]: { secret: true },
  [keyChain.firebase]: { secret: true },
  superAppFirebaseToken: {},
  /** The token of an earlier version. Only removed. */
  userTARVOToken: {},
  isUserFam: {},
  /** The id of the user who is registered with the bill-payment market. */
  cookie: {},
  searchResult: {},
  '@search_Key': {},
  /** "true": the lines have changed since they were read. */
  reloadLines: {},

  // The sign-ons to the markets and the points programme, which belong to the session
  [keyChain.minimarket]: { secret: true },
  [keyChain.bexamarket]: { secret: true },
  ZUNOEmail: { secret: true },
  ZUNOPassword: { secret: true },
  zunoPointAccessToken: { secret: true },

  // A dealer's own session, which stays when the customer's session ends
  bexaToken: { secret: true, device: true },
  bexaEmail: { device: true },
  /** The user of the app who has saved the dealer's session. It ends when another user signs in. */
  bexaOwner: { device: true },

  // Data of the device, the same for every user
  /** A sign-out that the server does not know about yet. */
  openSignOut: { secret: true, device: true },
  /** Set once the user has seen the intro. */
  '@storage_Key': { device: true },
  [language]: { device: true },
  walkThrough: { device: true },
  alreadyLaunched: { device: true },
  createSession: { device: true },
  /** Which market order each user has sent to the payment page last. It stays when a session ends meanwhile. */
  placedOrder: { device: true },
  /** The push message that was opened last. */
  openedMessage: { device: true },
  /** The user has to sign in again: the next start opens the sign-in. */
  signInNext: { device: true },
  /** The app has restarted itself; the user has not launched it. */
  restarted: { device: true },
  showPromotionNewsModal: { device: true },
  [keyChain.defaultLanguage]: { secret: true, device: true },
  [keyChain.dashBoardWalkThrough]: { secret: true, device: true },
  [keyChain.wexo]: { secret: true, device: true },
  [keyChain.firstLogin]: { secret: true, device: true },
} as const satisfies Record<string, { secret?: true; device?: true }>;

export type StoredKey = keyof typeof entries;

const keys = Object.keys(entries) as StoredKey[];
const secrets = keys.filter((key) => 'secret' in entries[key]);
const storeOf = (key: StoredKey) => ('secret' in entries[key] ? credentialStore : keyValueStore);

/** An entry that can't be read counts as missing. A failed write is ignored. */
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

  /** Removes everything that belongs to the session. If one entry fails, the others are still removed. */
  removeSession: () =>
    Promise.all(keys.filter((key) => !('device' in entries[key])).map(storage.remove)),

  /**
   * iOS keeps secrets when the app is removed. The first start deletes them, because
   * the phone may have a new owner.
   */
  async removeEarlierSecrets() {
    // The key-value store is removed with the app, so an entry in it shows that this isn't the first start. Earlier
    // versions have written only the second one. A failed read doesn't mean that there is no entry.
    for (const key of ['alreadyLaunched', '@storage_Key'] as const) {
      if (await keyValueStore.get(key).catch(() => 'perhaps')) return;
    }
    await Promise.all(secrets.map(storage.remove));
    await storage.write('alreadyLaunched', 'true');
  },

  /** Moves the secrets that earlier versions kept in the key-value store. What fails is moved at the next start. */
  moveEarlierSecrets: () =>
    Promise.allSettled(
      secrets.map(async (key) => {
        const value = await keyValueStore.get(key);
        if (value === null) return;
        if (!(await credentialStore.get(key))) await credentialStore.set(key, value);
        await keyValueStore.remove(key);
      }),
    ),
};
