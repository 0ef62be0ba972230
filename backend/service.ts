import { Refused } from './refused';
import type { Person, Session } from './records';
import type { SignedOnTo, BackendState } from './state';

/** What a function of the back end knows about the request besides its body. */
export class Call {
  constructor(
    readonly state: BackendState,
    private readonly token: string | undefined,
    /** The address under which the caller reached the back end. */
    readonly origin: string,
    /** The callers of a market or the points engine have its own tokens. */
    private readonly signedOnTo?: SignedOnTo,
  ) {}

  private get signOn() {
    const signOn = this.state.signOns.get(this.token ?? '');
    return signOn?.to === this.signedOnTo ? signOn : undefined;
  }

  /** The caller's session. The person is always taken from it, never from the body. */
  get session(): Session {
    const session = this.token && this.state.sessions.get(this.token);
    if (!session) throw new Refused(401, 'Your session has expired. Please login again.');
    return session;
  }

  get person(): Person {
    if (!this.signedOnTo) return this.session.person;
    if (!this.signOn) throw new Refused(401, 'Your session has expired. Please login again.');
    return this.signOn.person;
  }

  /** The market that is asked. */
  get shop() {
    return this.state.shops[this.signedOnTo === 'bexaMarket' ? 'bexaMarket' : 'miniMarket'];
  }

  get hasToken() {
    return !!this.token;
  }

  get isSignedIn() {
    return this.signedOnTo ? !!this.signOn : !!this.token && this.state.sessions.has(this.token);
  }

  /** A line of the person's own; any other number is refused. */
  ownLine(msisdn: unknown) {
    const number = String(msisdn);
    const line = this.person.lines.includes(number) && this.state.lines.get(number);
    if (!line) throw new Refused(403, 'This number does not belong to your account.');
    return line;
  }

  /** One of the person's own lines or favourites: what they may look after, and buy for. */
  knownLine(msisdn: unknown) {
    const number = String(msisdn);
    const favourites = this.person.favourites ?? [];
    const line = favourites.some(({ SubLineMSISDN }) => SubLineMSISDN === number)
      ? this.state.lines.get(number)
      : undefined;
    return line ?? this.ownLine(msisdn);
  }

  /** Why the transaction PIN that came with an order does not count, if it does not. */
  checkPin(pin: unknown): string | undefined {
    const outcome = this.state.checkSecret('pin', this.person, pin);
    if (outcome === 'accepted') return undefined;
    return outcome === 'wrong'
      ? 'The PIN is wrong.'
      : 'Too many wrong PINs. Please try again in 10 minutes.';
  }
}

/** The functions that answer a service of the app: the same names, the same types. */
export type Implementation<S> = {
  [Name in keyof S]: S[Name] extends (...request: infer Request) => Promise<infer Answer>
    ? (call: Call, ...request: Request) => Answer | Promise<Answer>
    : never;
};
