import axios, { isAxiosError } from 'axios';

import { randomId } from '#/platform/randomId';

/** What a failed request rejects with; axios rejects in this form. */
export interface RequestFailure {
  /** "Network Error" when no connection came about. */
  message?: string;
  /** "ECONNABORTED" when the request ran out of time. */
  code?: string;
  /** Present when the server answered with an error status. */
  response?: { status: number; data?: unknown };
  /** The person has been told already, as when their session is over. */
  isTold?: boolean;
}

/** The answer body of the operator's services; each function adds its own payload. */
export interface ApiAnswer {
  status?: number | boolean;
  code?: number;
  message?: number | string;
  message_extra?: { message?: string; errors?: Record<string, string[]>; error?: unknown };
  errors?: { msg?: string }[];
}

/** A service is an interface of functions that take one request and resolve to the answer body. */
export type Service<S> = { [Name in keyof S]: (request: any) => Promise<unknown> };

/** Whose token goes along with a request. Each market and the points engine have a sign-on of their own. */
export type Holder = 'session' | 'miniMarket' | 'bexaMarket' | 'pointsEngine' | 'nobody';

type Token = string | null | undefined;

export interface TokenSource {
  read(): Token | Promise<Token>;
  /**
   * Called when a service no longer takes the token; another one in its place is tried once. It may throw a
   * failure of which the person knows.
   */
  renew?(refused: string): Token | Promise<Token>;
}

const sources: Partial<Record<Holder, TokenSource>> = {};

/** Tells the client where a holder's token is found at the time of a request. */
export function authorizeWith(holder: Holder, source: TokenSource) {
  sources[holder] = source;
}

let sessionRefused = async () => false;

/**
 * Calls `run` each time a service no longer takes the session's access token. It resolves to whether the
 * session is over, which it then tells the person.
 */
export function whenTokenRefused(run: () => Promise<boolean>) {
  sessionRefused = run;
}

/** No service here guards itself by a cookie, so the browser isn't asked for one before each request. */
const http = axios.create({ xsrfCookieName: '' });

const bearer = (token: Token) => (token ? { Authorization: `Bearer ${token}` } : {});

/** The markets say by a code that they no longer take a token. */
const isExpired = (answer: unknown) =>
  ['1005', '2152'].includes(String((answer as ApiAnswer | undefined)?.message));

async function authorized<Answer>(
  holder: Holder | TokenSource,
  send: (token: Token) => Promise<Answer>,
) {
  const source = typeof holder === 'string' ? sources[holder] : holder;
  const token = await source?.read();
  try {
    const answer = await send(token);
    if (!token || !(holder === 'miniMarket' || holder === 'bexaMarket') || !isExpired(answer))
      return answer;
    const another = await source?.renew?.(token);
    return another ? await send(another) : answer;
  } catch (failure) {
    if (!token || !isAxiosError(failure) || failure.response?.status !== 401) throw failure;
    if (holder === 'session' && (await sessionRefused())) {
      throw Object.assign(failure, { isTold: true });
    }
    const another = await source?.renew?.(token);
    if (!another) throw failure;
    return send(another);
  }
}

/** How a service that speaks XML inside sends an element without a value. */
const isEmptyElement = (value: unknown) =>
  typeof value === 'object' && !!value && !Array.isArray(value) && !Object.keys(value).length;

/**
 * What a service leaves out it sometimes sends as null, also among the entries of a list, and in the records of
 * a list as an empty object. Here it is left out, so that one odd record can't take a screen down.
 */
function withoutNulls(value: unknown, inList = false): unknown {
  if (Array.isArray(value)) {
    return value.filter((entry) => entry != null).map((entry) => withoutNulls(entry, true));
  }
  if (typeof value !== 'object' || value === null) return value;
  const kept = Object.entries(value).filter(
    ([, field]) => field !== null && !(inList && isEmptyElement(field)),
  );
  return Object.fromEntries(kept.map(([name, field]) => [name, withoutNulls(field, inList)]));
}

/** 30 seconds, and longer for pictures: at least 5 KB a second get through. */
const timeFor = (body: unknown) => 30_000 + JSON.stringify(body ?? {}).length / 5;

/**
 * Posts to a service, by default on behalf of the signed-in person. When a connection breaks, the browser or
 * the phone may send the request once more by itself: the key tells the service that it is the same one.
 */
export const post = <Answer>(
  address: string,
  body: unknown,
  holder: Holder | TokenSource = 'session',
) =>
  authorized(holder, async (token) => {
    const headers = { ...bearer(token), 'Idempotency-Key': randomId() };
    const { data } = await http.post(address, body ?? {}, { headers, timeout: timeFor(body) });
    return (withoutNulls(data) ?? {}) as Answer;
  });

/** Sends a file; only 201 means that it was stored. */
export const upload = <Answer>(
  address: string,
  form: FormData,
  holder: Holder | TokenSource = 'session',
) =>
  authorized(holder, async (token) => {
    const { data } = await http.post<Answer>(address, form, {
      headers: { ...bearer(token), 'Content-Type': 'multipart/form-data' },
      timeout: 5 * 60_000,
      validateStatus: (status) => status === 201,
    });
    return data;
  });

const join = (base: string, path: string) =>
  `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`;

/** Puts fields of the request into a path that names them, such as ":ID". */
const fill = (path: string, request: unknown) =>
  path.replace(/:(\w+)/g, (_, name: string) =>
    encodeURIComponent(String((request as Record<string, unknown>)[name])),
  );

/**
 * The functions of a back-end service: `service<Account>('account', base).login(request)` posts the
 * request to `<base>account/login`; a table of paths stands in place of the group where the addresses
 * are fixed. The names come from the interface alone, which the stand-in back end implements too, so
 * a function that nobody answers does not compile.
 */
export function service<S extends Service<S>>(
  place: string | Record<keyof S, string>,
  base: string,
  holder: Holder | TokenSource = 'session',
): S {
  return new Proxy({} as S, {
    get: (_, name) => (request: unknown) => {
      const path = typeof place === 'string' ? `${place}/${String(name)}` : place[name as keyof S];
      return post(join(base, fill(path, request)), request, holder);
    },
  });
}
