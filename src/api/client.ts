import axios, { type AxiosError } from 'axios';

/** What a failed request rejects with; axios rejects in this form. */
export interface RequestFailure {
  /** "Network Error" when no connection came about. */
  message?: string;
  /** "ECONNABORTED" when the request ran out of time. */
  code?: string;
  /** Present when the server answered with an error status. */
  response?: { status: number; data?: unknown };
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

const http = axios.create({ timeout: 30_000 });

let readToken: () => string | undefined = () => undefined;

/** Tells the client where the session's access token is found at the time of a request. */
export function authorizeWith(source: () => string | undefined) {
  readToken = source;
}

let tokenRefused = () => {};

/** Calls `run` each time a service no longer takes the session's access token. */
export function whenTokenRefused(run: () => void) {
  tokenRefused = run;
}

http.interceptors.response.use(undefined, (failure: AxiosError) => {
  const carriedToken = failure.config?.headers.has('Authorization');
  if (carriedToken && failure.response?.status === 401) tokenRefused();
  throw failure;
});

const bearer = (token?: string) => (token ? { Authorization: `Bearer ${token}` } : {});

/** The screen that asks is drawn before the work on its request begins. */
const nextTurn = () => new Promise((resolve) => setTimeout(resolve));

/** Posts to one of the operator's own addresses, on behalf of the signed-in person. */
export async function post<Answer>(
  address: string,
  body: unknown,
  token = readToken(),
): Promise<Answer> {
  await nextTurn();
  const { data } = await http.post<Answer>(address, body ?? {}, { headers: bearer(token) });
  return data;
}

/** Sends a file; only 201 means that it was stored. */
export async function upload<Answer>(address: string, form: FormData): Promise<Answer> {
  const { data } = await http.post<Answer>(address, form, {
    headers: { ...bearer(readToken()), 'Content-Type': 'multipart/form-data' },
    validateStatus: (status) => status === 201,
  });
  return data;
}

/**
 * The functions of a back-end service: `service<Account>('account', base).login(request)` posts the
 * request to `<base>account/login`. The names come from the interface alone, which the stand-in
 * back end implements too, so a function that nobody answers does not compile.
 */
export function service<S extends Service<S>>(group: string, base: string): S {
  return new Proxy({} as S, {
    get: (_, name) => (request: unknown) => post(`${base}${group}/${String(name)}`, request),
  });
}
