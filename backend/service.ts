import type { Person, Session } from './records';
import { Refused } from './refused';
import type { SignedOnTo, BackendState } from './state';

/** What a service function knows about a request besides its body. */
export class Call {
  constructor(
    readonly state: BackendState,
    private readonly token: string | undefined,
    /** The back end's address, as the caller used it. */
    readonly origin: string,
    /** Set for requests to a market or the points engine, which have their own tokens. */
    private readonly signedOnTo?: SignedOnTo,
  ) {}

  private get signOn() {
    const signOn = this.state.signOns.get(this.token ?? '');
    return signOn?.to === this.signedOnTo ? signOn : undefined;
  }

  /** The caller's session. The user is always taken from the session, never from the body. */
  get session(): Session {
    const session = this.state.sessionOf(this.token);
    if (!session) throw new Refused(401, 'Your session has expired. Please login again.');
    return session;
  }

  get person(): Person {
    if (!this.signedOnTo) return this.session.person;
    if (!this.signOn) throw new Refused(401, 'Your session has expired. Please login again.');
    return this.signOn.person;
  }

  /** The market that receives the request. */
  get shop() {
    return this.state.shops[this.signedOnTo === 'bexaMarket' ? 'bexaMarket' : 'miniMarket'];
  }

  get hasToken() {
    return !!this.token;
  }

  get isSignedIn() {
    return this.signedOnTo ? !!this.signOn : !!this.state.sessionOf(this.token);
  }

  /** Returns one of the user's own lines. Throws for any other number. */
  ownLine(msisdn: unknown) {
    const number = String(msisdn);
    const line = this.person.lines.includes(number) && this.state.lines.get(number);
    if (!line) throw new Refused(403, 'This number does not belong to your account.');
    return line;
  }

  /** Returns one of the user's own lines or favourites, for which they may buy. Throws for others. */
  knownLine(msisdn: unknown) {
    const number = String(msisdn);
    const favourites = this.person.favourites ?? [];
    const line = favourites.some(({ SubLineMSISDN }) => SubLineMSISDN === number)
      ? this.state.lines.get(number)
      : undefined;
    return line ?? this.ownLine(msisdn);
  }

  /** Returns an error text if the transaction PIN of an order is not accepted. */
  checkPin(pin: unknown): string | undefined {
    const outcome = this.state.checkSecret('pin', this.person, pin);
    if (outcome === 'accepted') return undefined;
    return outcome === 'wrong'
      ? 'The PIN is wrong.'
      : 'Too many wrong PINs. Please try again in 10 minutes.';
  }
}

/** The stand-in's side of a service: functions with the same names and types as in the app. */
export type Implementation<S> = {
  [Name in keyof S]: S[Name] extends (...request: infer Request) => Promise<infer Answer>
    ? (call: Call, ...request: Request) => Answer | Promise<Answer>
    : never;
};
