import axios, { isAxiosError } from 'axios';

import { randomId } from '#/platform/randomId';
import { hasRefused } from './hasRefused';
import { withoutNulls } from './withoutNulls';

/** The error of a failed request, in the form that axios throws. */
export interface RequestFailure {
  /** "Network Error" = no connection. */
  message?: string;
  /** "ECONNABORTED" = the request took too long. */
  code?: string;
  /** Only present when the server answered with an error status. */
  response?: { status: number; data?: unknown };
  /** The user has been told already, for example that their session is over. */
  isTold?: boolean;
  /** The service has only refused the request's token, and no new one came. So nothing was carried out. */
  isUntouched?: boolean;
}

/** The answer body of the operator's services. Each function adds its own fields. */
export interface ApiAnswer {
  status?: number | boolean;
  code?: number;
  message?: number | string;
  message_extra?: { message?: string; errors?: Record<string, string[]>; error?: unknown };
  errors?: { msg?: string }[];
}

/** A service is an interface of functions. Each takes one request and resolves to the answer body. */
export type Service<S> = { [Name in keyof S]: (request: any) => Promise<unknown> };

/** The functions of a service as the app has them: each knows the address to which it posts. */
export type Client<S> = { [Name in keyof S]: S[Name] & { address: string } };

/** Whose token is sent with a request. Each market and the points engine have their own sign-on. */
export type Holder = 'session' | 'miniMarket' | 'bexaMarket' | 'pointsEngine' | 'nobody';

type Token = string | null | undefined;

export interface TokenSource {
  read(): Token | Promise<Token>;
  /**
   * Called when a service refuses the token. The request is sent once more with the returned token, if
   * there is one. Throws `sessionOver` when the session has ended and the user knows it.
   */
  renew?(refused: string): Token | Promise<Token>;
}

/** The failure of a request whose session has ended, after the user was told so. */
export const sessionOver: RequestFailure = { isTold: true, response: { status: 401 } };

const sources: Partial<Record<Holder, TokenSource>> = {};

/** Tells the client where to read a holder's token before each request. */
export function authorizeWith(holder: Holder, source: TokenSource) {
  sources[holder] = source;
}

/** No service here uses a cookie against forged requests, so axios need not look for one each time. */
const http = axios.create({ xsrfCookieName: '' });

const bearer = (token: Token) => (token ? { Authorization: `Bearer ${token}` } : {});

/** The markets report a refused token with a code in the answer, the other services with status 401. */
const isExpired = (answer: unknown) =>
  ['1005', '2152'].includes(String((answer as ApiAnswer | undefined)?.message));
export const isUnauthorized = (failure: unknown) =>
  (failure as RequestFailure | undefined)?.response?.status === 401;

const isMarket = (holder: Holder | TokenSource) =>
  holder === 'miniMarket' || holder === 'bexaMarket';

/** Returns a new token, if there is one. A failure says that the request itself has changed nothing. */
async function renewed(source: TokenSource | undefined, refused: string) {
  try {
    return await source?.renew?.(refused);
  } catch (failure) {
    const { message, code, response, isTold } = failure as RequestFailure;
    throw { message, code, response, isTold, isUntouched: true };
  }
}

/**
 * Sends a request with the holder's token. When the token is refused, sends it again with a new one. `send` also gets
 * the refused token, which the request may have in its body.
 */
async function authorized<Answer>(
  holder: Holder | TokenSource,
  send: (token: Token, refused?: string) => Promise<Answer>,
) {
  const source = typeof holder === 'string' ? sources[holder] : holder;
  const token = await source?.read();
  const first = send(token);
  const isRefused = await first.then(
    (answer) => isMarket(holder) && isExpired(answer),
    isUnauthorized,
  );
  const another = token && isRefused ? await renewed(source, token) : undefined;
  return another ? send(another, token!) : first;
}

const cleanAnswer = withoutNulls();

/** The time limit: 30 seconds, and more for pictures, which get through at 5 KB a second or faster. */
const timeFor = (body: unknown) => 30_000 + JSON.stringify(body ?? {}).length / 5;

/**
 * A market may refuse a request with an HTTP status in place of 200. The reason is the same code in the
 * body, so this is an answer like any other, with the HTTP status in `status`. After a 5xx nobody knows
 * what was done, so that stays a failure.
 */
function refusedByMarket(failure: unknown): ApiAnswer {
  const { status, data } = (isAxiosError(failure) && failure.response) || {};
  const isAnswer = hasRefused(status) && status !== 401;
  if (isAnswer && (data as ApiAnswer | undefined)?.message != null) return { ...data, status };
  throw failure;
}

/** A proxy or a hotel's wifi has answered with a page of its own. So the request has failed. */
const isWebPage = (answer: unknown) => typeof answer === 'string' && /^\s*</.test(answer);
export const noConnection = (): RequestFailure => ({ message: 'Network Error' });

/** Puts the new token into a body that has the refused one. */
const withToken = (body: unknown, refused: string | undefined, token: Token) =>
  refused
    ? Object.fromEntries(
        Object.entries(body ?? {}).map(([name, value]) => [
          name,
          value === refused ? token : value,
        ]),
      )
    : (body ?? {});

/**
 * Posts a request to a service, by default for the signed-in user. When a connection breaks, the browser or
 * the phone may repeat the request by itself. The key shows the service that it is the same request. A
 * caller that repeats a request itself sends the same key each time.
 */
export const post = <Answer>(
  address: string,
  body: unknown,
  holder: Holder | TokenSource = 'session',
  key = randomId(),
  clean: (answer: unknown) => unknown = cleanAnswer,
) =>
  authorized(holder, async (token, refused) => {
    const headers = { ...bearer(token), 'Idempotency-Key': key };
    const options = { headers, timeout: timeFor(body) };
    const answer = http
      .post(address, withToken(body, refused, token), options)
      .then(({ data }) => data);
    const data = await (isMarket(holder) ? answer.catch(refusedByMarket) : answer);
    if (isWebPage(data)) throw noConnection();
    return (clean(data) ?? {}) as Answer;
  });

/** Sends a file. `isStored` tells which HTTP status means that it was stored. */
export const upload = <Answer>(
  address: string,
  form: FormData,
  holder: Holder | TokenSource = 'session',
  isStored = (status: number): boolean => status === 201,
) =>
  authorized(holder, async (token) => {
    const { data } = await http.post<Answer>(address, form, {
      headers: { ...bearer(token), 'Content-Type': 'multipart/form-data' },
      timeout: 5 * 60_000,
      validateStatus: isStored,
    });
    return data;
  });

const join = (base: string, path: string) =>
  `${base.replace(/\/+$/, '')}/${path.replace(/^\/+/, '')}`;

/** Moves fields of the request into the path, where it has their names, such as ":ID". */
function split(path: string, request: unknown): [path: string, body: object] {
  const body: Record<string, unknown> = { ...(request as object) };
  const filled = path.replace(/:(\w+)/g, (_, name: string) => {
    const value = String(body[name]);
    delete body[name];
    return encodeURIComponent(value);
  });
  return [filled, body];
}

/**
 * Returns the functions of a back-end service: `service<Account>('account', base).login(request)` posts the
 * request to `<base>account/login`. A service with fixed addresses has a table of paths in place of the
 * group. The names of the functions come from the interface alone. The stand-in back end implements the
 * same interface, so a function that it does not answer does not compile. `clean` changes each answer.
 */
export function service<S extends Service<S>>(
  place: string | Record<keyof S, string>,
  base: string,
  holder: Holder | TokenSource = 'session',
  clean = cleanAnswer,
): Client<S> {
  return new Proxy({} as Client<S>, {
    get(_, name) {
      const named = typeof place === 'string' ? `${place}/${String(name)}` : place[name as keyof S];
      const send = (request: unknown, key?: string) => {
        const [path, body] = split(named, request);
        return post(join(base, path), body, holder, key, clean);
      };
      return Object.assign(send, { address: join(base, named) });
    },
  });
}
