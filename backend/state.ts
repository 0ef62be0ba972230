import { randomBytes, randomInt, randomUUID } from 'node:crypto';

import type { SuperAppUser } from '#/api/authApi';
import type { SubscriberLine } from '#/api/dashboardApi';
import { seed } from './seed';

export interface Person {
  id: string;
  user: SuperAppUser;
  password?: string;
  pin?: string;
  /** The numbers registered to the person's identity card, family lines included. */
  lines: string[];
}

export interface Session {
  token: string;
  person: Person;
  /** When the e-wallet of a line was last unlocked by a TAC. */
  walletTacs: Map<string, number>;
  /** Hashes whose TAC was accepted and that no change has used yet. */
  acceptedHashes: Set<string>;
}

/** A one-time code on its way: for one account and one purpose, good once and for a short time. */
interface Code {
  hash: string;
  code: string;
  purpose: string;
  to: string;
  person?: Person;
  expires: number;
  triesLeft: number;
}

export interface Message {
  to: string;
  text: string;
  code?: string;
  at: string;
}

export type CodeOutcome = 'accepted' | 'wrong' | 'expired' | 'used up' | 'unknown';

const minute = 60_000;

/** All that the stand-in remembers. It is gone when the process ends. */
export class State {
  readonly people: Person[];
  readonly lines: Map<string, SubscriberLine>;
  readonly sessions = new Map<string, Session>();
  readonly outbox: Message[] = [];
  private readonly codes = new Map<string, Code>();
  private readonly sent = new Map<string, number[]>();

  constructor() {
    const { people, lines } = seed();
    this.people = people;
    this.lines = new Map(lines.map((line) => [String(line.msisdn), line]));
  }

  personByNumber = (msisdn: string) => this.people.find((person) => person.user.MSISDN === msisdn);
  personByEmail = (email: string) =>
    this.people.find((person) => person.user.email?.toLowerCase() === email.trim().toLowerCase());

  openSession(person: Person): Session {
    const session: Session = {
      token: randomBytes(24).toString('hex'),
      person,
      walletTacs: new Map(),
      acceptedHashes: new Set(),
    };
    this.sessions.set(session.token, session);
    return session;
  }

  /** "Sends" a text message or a mail: people and tests read it in the outbox. */
  send(to: string, text: string, code?: string) {
    this.outbox.unshift({ to, text, code, at: new Date().toISOString() });
  }

  /** Sends a random six-digit code; nothing when the address has had too many lately. */
  sendCode(purpose: string, to: string, person?: Person): string | undefined {
    const recent = (this.sent.get(to) ?? []).filter((at) => at > Date.now() - 10 * minute);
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
    this.send(to, `Your TARVO KESTREL code is ${code}. Never share it with anyone.`, code);
    return hash;
  }

  /** The code that a hash stands for, if it was sent for that purpose. */
  private findCode = (purpose: string, hash = '') => {
    const code = this.codes.get(hash);
    return code?.purpose.startsWith(purpose) ? code : undefined;
  };

  /** Checks a code; an accepted one cannot be used again. */
  checkCode(purpose: string, hash?: string, typed = '', person?: Person) {
    const code = this.findCode(purpose, hash);
    return this.tryCode(person && code?.person !== person ? undefined : code, typed);
  }

  /** Checks the latest code sent to a person, where the request does not carry the hash. */
  checkLatestCode(purpose: string, person: Person, typed = '') {
    const sent = [...this.codes.values()].filter(
      (code) => code.person === person && code.purpose.startsWith(purpose),
    );
    return this.tryCode(sent.at(-1), typed);
  }

  private tryCode(code: Code | undefined, typed: string): { outcome: CodeOutcome; code?: Code } {
    if (!code) return { outcome: 'unknown' };
    if (code.expires < Date.now()) return { outcome: 'expired', code };
    if (code.triesLeft <= 0) return { outcome: 'used up', code };
    if (code.code !== typed) {
      code.triesLeft -= 1;
      return { outcome: 'wrong', code };
    }
    this.codes.delete(code.hash);
    return { outcome: 'accepted', code };
  }
}
