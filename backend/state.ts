import { randomBytes, randomInt, randomUUID } from 'node:crypto';

import type { SubscriberLine } from '#/api/dashboardApi';
import type { AutoDebitCard } from '#/api/lineApi';
import type { Market } from '#/api/market';
import { autoDebits } from './data/cards';
import { earlierAddOns } from './data/dataPacks';
import { seedMember } from './data/marketMembers';
import { seed } from './data/people';
import { simCards } from './data/simPacks';
import { Shop } from './market/shop';
import type { Page } from './pages/html';
import type {
  ActivityRecord,
  BoughtAddOn,
  Device,
  OutboxMessage,
  IdentityCheck,
  Order,
  Person,
  QuotaShare,
  Session,
} from './records';

/** A one-time code, valid once, for a short time, and for one account and one purpose. */
interface Code {
  hash: string;
  code: string;
  purpose: string;
  to: string;
  person?: Person;
  expires: number;
  triesLeft: number;
}

export type CodeOutcome = 'accepted' | 'wrong' | 'expired' | 'used up' | 'unknown';

/** The back ends that issue their own tokens. */
export type SignedOnTo = Market | 'pointsEngine';

export type SecretOutcome = 'accepted' | 'wrong' | 'locked';

const minute = 60_000;
export const isRecent = (at = 0) => at > Date.now() - 10 * minute;

/** All data of the stand-in. It is lost when the process ends. */
export class BackendState {
  readonly people: Person[];
  readonly lines: Map<string, SubscriberLine>;
  readonly sessions = new Map<string, Session>();
  readonly outbox: OutboxMessage[] = [];
  /** The users who are signed in to one of these back ends, by token. */
  readonly signOns = new Map<string, { to: SignedOnTo; person: Person; session?: Session }>();
  readonly shops: Record<Market, Shop> = {
    miniMarket: new Shop('miniMarket', seedMember),
    bexaMarket: new Shop('bexaMarket', seedMember),
  };
  /** By device token. */
  readonly devices = new Map<string, Device>();
  readonly orders = new Map<string, Order>();
  /** Newest first, like `shares` and `addOns`. */
  readonly activity: ActivityRecord[] = [];
  readonly shares: QuotaShare[] = [];
  readonly addOns: BoughtAddOn[];
  /** The lines that can still buy a welcome deal. */
  readonly welcomeDeals = new Set(['60112223344', '60139876543']);
  /** The one-time deals that lines have bought, as "number deal". */
  readonly takenDeals = new Set<string>();
  /** The new numbers that the online store has sold. */
  readonly soldNumbers = new Set<string>();
  /** The cards that pay bills automatically, by the line's number. */
  readonly autoDebits = new Map<string, AutoDebitCard>(autoDebits);
  /** Pages that a browser opens without a session, by the random part of their address. */
  readonly documents = new Map<string, { page: Page; at: number }>();
  /** By serial. */
  readonly sims = simCards();
  readonly onboardings = new Map<string, IdentityCheck>();
  private readonly planChanges = new Map<string, { plan: string; at: number }>();
  /** When each number was proven by a code for the sign-up. */
  readonly provenNumbers = new Map<string, number>();
  private readonly identities = new Map<string, string>();
  private readonly codes = new Map<string, Code>();
  private readonly sent = new Map<string, number[]>();
  private readonly misses = new Map<string, number[]>();

  constructor() {
    const { people, lines } = seed();
    this.people = people;
    this.addOns = earlierAddOns(people[0]!);
    this.lines = new Map(lines.map((line) => [String(line.msisdn), line]));
  }

  personByNumber = (msisdn: string) => this.people.find((person) => person.user.MSISDN === msisdn);
  personByEmail = (email: string) =>
    this.people.find((person) => person.user.email?.toLowerCase() === email.trim().toLowerCase());

  openSession(person: Person): Session {
    const session: Session = {
      token: '',
      expires: 0,
      refreshToken: randomBytes(24).toString('hex'),
      person,
      walletTacs: new Map(),
      acceptedHashes: new Set(),
    };
    return this.renewSession(session);
  }

  /** Gives a session a new token. */
  renewSession(session: Session): Session {
    this.sessions.delete(session.token);
    session.token = randomBytes(24).toString('hex');
    this.sessions.set(session.token, session);
    this.extendSession(session);
    return session;
  }

  /** The session's token is valid for an hour from now. */
  extendSession(session: Session) {
    session.expires = Date.now() + 60 * minute;
  }

  /** Returns the session with this token, unless the token has run out. */
  sessionOf(token = '') {
    const session = this.sessions.get(token);
    return session && session.expires > Date.now() ? session : undefined;
  }

  /** Signs a user in to another back end and returns the token. The sign-on ends when `session` ends. */
  signOn(to: SignedOnTo, person: Person, session?: Session) {
    const token = randomBytes(24).toString('hex');
    this.signOns.set(token, { to, person, session });
    return token;
  }

  closeSession(session: Session) {
    this.sessions.delete(session.token);
    for (const [token, signOn] of this.signOns) {
      if (signOn.session === session) this.signOns.delete(token);
    }
  }

  /** Records a payment. */
  note(activity: Omit<ActivityRecord, 'id' | 'at'>) {
    this.activity.unshift({ ...activity, id: randomUUID(), at: new Date().toISOString() });
  }

  /** Records a change of plan. It takes effect within an hour. */
  notePlanChange(msisdn: string, plan: string) {
    this.planChanges.set(msisdn, { plan, at: Date.now() });
  }

  planChangeWaits(msisdn: string): string | undefined {
    const change = this.planChanges.get(msisdn);
    return change && change.at > Date.now() - 60 * minute
      ? `This line is changing to ${change.plan} already.`
      : undefined;
  }

  /** Returns an identity token of the test sign-in, valid once and for one e-mail address. */
  vouchFor(email: string) {
    const token = randomUUID();
    this.identities.set(token, email);
    return token;
  }

  vouchedFor(token: string) {
    const email = this.identities.get(token);
    this.identities.delete(token);
    return email;
  }

  /** Ends the user's sessions except `kept`, so that no device stays signed in with an old password. */
  endSessions(person: Person, kept?: Session) {
    for (const session of this.sessions.values()) {
      if (session.person === person && session !== kept) this.closeSession(session);
    }
  }

  /** Checks a password or a PIN. Five wrong tries lock it for ten minutes. */
  checkSecret(kind: 'password' | 'pin', person: Person, typed: unknown): SecretOutcome {
    const key = `${kind}:${person.id}`;
    const recent = (this.misses.get(key) ?? []).filter(isRecent);
    if (recent.length >= 5) return 'locked';
    if (person[kind] && person[kind] === typed) {
      this.misses.delete(key);
      return 'accepted';
    }
    this.misses.set(key, [...recent, Date.now()]);
    return 'wrong';
  }

  /** Sets a password or PIN and removes the lock after wrong tries: the user has proved who they are. */
  replaceSecret(kind: 'password' | 'pin', person: Person, secret: string) {
    person[kind] = secret;
    this.misses.delete(`${kind}:${person.id}`);
  }

  /** Puts a text message or a mail into the outbox, where people and tests read it. */
  send(to: string, text: string, code?: string) {
    this.outbox.unshift({ to, text, code, at: new Date().toISOString() });
  }

  /** Sends a six-digit code and returns its hash, or `undefined` after five codes in ten minutes. */
  sendCode(purpose: string, to: string, person?: Person, copyTo?: string): string | undefined {
    const recent = (this.sent.get(to) ?? []).filter(isRecent);
    if (recent.length >= 5) return undefined;
    this.sent.set(to, [...recent, Date.now()]);

    const code = String(randomInt(1_000_000)).padStart(6, '0');
    const hash = randomUUID();
    this.codes.set(hash, {
      hash,
      code,
      purpose,
      to,
      person,
      expires: Date.now() + 5 * minute,
      triesLeft: 5,
    });
    for (const address of copyTo ? [copyTo, to] : [to]) {
      this.send(address, `Your TARVO KESTREL code is ${code}. Never share it with anyone.`, code);
    }
    return hash;
  }

  /** Returns the code with this hash if it was sent for this purpose. */
  private findCode = (purpose: string, hash = '') => {
    const code = this.codes.get(hash);
    return code?.purpose.startsWith(purpose) ? code : undefined;
  };

  /** Checks a code. An accepted code cannot be used again. */
  checkCode(purpose: string, hash?: string, typed = '', person?: Person) {
    const code = this.findCode(purpose, hash);
    return this.tryCode(person && code?.person !== person ? undefined : code, typed);
  }

  /** Checks a code without using it up. */
  testCode = (purpose: string, hash: string | undefined, typed: string) =>
    this.tryCode(this.findCode(purpose, hash), typed, true);

  /** Checks the latest code sent to a user, for requests that have no hash. */
  checkLatestCode(purpose: string, person: Person, typed = '') {
    const sent = [...this.codes.values()].filter(
      (code) => code.person === person && code.purpose.startsWith(purpose),
    );
    return this.tryCode(sent.at(-1), typed);
  }

  private tryCode(
    code: Code | undefined,
    typed: string,
    keep = false,
  ): { outcome: CodeOutcome; code?: Code } {
    if (!code) return { outcome: 'unknown' };
    if (code.expires < Date.now()) return { outcome: 'expired', code };
    if (code.triesLeft <= 0) return { outcome: 'used up', code };
    if (code.code !== typed) {
      code.triesLeft -= 1;
      return { outcome: 'wrong', code };
    }
    if (!keep) this.codes.delete(code.hash);
    return { outcome: 'accepted', code };
  }
}
