import type { Person, Session, State } from './state';

/** Ends a request with an HTTP error and the text that the app may show. */
export class Refused extends Error {
  constructor(
    readonly status: number,
    message: string,
  ) {
    super(message);
  }
}

/** What a function of the back end knows about the request besides its body. */
export class Call {
  constructor(
    readonly state: State,
    private readonly token: string | undefined,
    /** The address under which the caller reached the back end. */
    readonly origin: string,
  ) {}

  /** The caller's session. The person is always taken from it, never from the body. */
  get session(): Session {
    const session = this.token && this.state.sessions.get(this.token);
    if (!session) throw new Refused(401, 'Your session has expired. Please login again.');
    return session;
  }

  get person(): Person {
    return this.session.person;
  }

  get isSignedIn() {
    return !!this.token && this.state.sessions.has(this.token);
  }

  /** A line of the person's own; any other number is refused. */
  ownLine(msisdn: unknown) {
    const number = String(msisdn);
    const line = this.person.lines.includes(number) && this.state.lines.get(number);
    if (!line) throw new Refused(403, 'This number does not belong to your account.');
    return line;
  }
}

/** The functions that answer a service of the app: the same names, the same types. */
export type Implementation<S> = {
  [Name in keyof S]: S[Name] extends (...request: infer Request) => Promise<infer Answer>
    ? (call: Call, ...request: Request) => Answer | Promise<Answer>
    : never;
};
