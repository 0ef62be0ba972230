import { randomId } from '#/platform/randomId';
import type { RequestFailure } from './client';
import { hasRefused } from './hasRefused';

/** The keys of the requests that no answer has come to, by the function and the contents of the request. */
const unanswered = new Map<string, string>();

/** The contents of the requests that `once` has sent. */
const sent = new WeakMap<Promise<unknown>, string>();

/** An empty answer tells no more than a lost one. */
const isEmpty = (answer: unknown) => !Object.keys(Object(answer)).length;

/** A function of a service, such as `authApi.registerData`. A function around it has no address, and would lose the key. */
export type ServiceFunction<Request, Answer> = ((request: Request) => Promise<Answer>) & {
  address: string;
};

/**
 * Sends a form or a secret, such as a new PIN. When no answer comes, the next request with the same contents has
 * the same key. So the service sends the answer that was lost, and doesn't save the form twice. Any answer ends
 * this, also a refusal. Never use it for payments: two equal ones may be meant.
 *
 * `counted` are the contents that must be the same, if not all: an uploaded picture has a new name each time.
 */
export function once<Request, Answer>(
  send: ServiceFunction<Request, Answer>,
  request: Request,
  counted: object = request as object,
): Promise<Answer> {
  const contents = `${send.address} ${JSON.stringify(counted)}`;
  const answer = sendWithKey(send, request, contents);
  sent.set(answer, contents);
  return answer;
}

async function sendWithKey<Request, Answer>(
  send: (request: Request, key: string) => Promise<Answer>,
  request: Request,
  contents: string,
) {
  const key = unanswered.get(contents) ?? randomId();
  unanswered.set(contents, key);
  try {
    const answer = await send(request, key);
    if (!isEmpty(answer)) unanswered.delete(contents);
    return answer;
  } catch (failure) {
    const { response } = (failure as RequestFailure | undefined) ?? {};
    if (hasRefused(response?.status)) unanswered.delete(contents);
    throw failure;
  }
}

/** Whether the user can send the same contents again, and they are saved only once: `once` has got no answer. */
export const canRepeat = (request: Promise<unknown>) => unanswered.has(sent.get(request) ?? '');

/**
 * Call this when the user has seen what a function of a service has saved, for example in a list that was read again.
 * From then on the same contents are a new request, also if the last answer was lost.
 */
export function seenSince({ address }: { address: string }) {
  for (const contents of unanswered.keys()) {
    if (contents.startsWith(`${address} `)) unanswered.delete(contents);
  }
}
