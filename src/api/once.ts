import { randomId } from '#/platform/randomId';
import type { RequestFailure } from './client';
import { hasRefused } from './hasRefused';

/** The keys of the requests that no answer has come to, by the function and the contents of the request. */
const unanswered = new Map<string, string>();

/** An empty answer tells no more than a lost one. */
const isEmpty = (answer: unknown) => !Object.keys(Object(answer)).length;

/**
 * Sends a form or a secret, such as a new PIN. When no answer comes, the next request with the same contents has
 * the same key. So the service sends the answer that was lost, and doesn't save the form twice. Any answer ends
 * this, also a refusal. Never use it for payments: two equal ones may be meant.
 *
 * `send` is a function of a service, such as `authApi.registerData`. `counted` are the contents that must be the same,
 * if not all: an uploaded picture has a new name each time.
 */
export async function once<Request, Answer>(
  send: (request: Request) => Promise<Answer>,
  request: Request,
  counted: object = request as object,
): Promise<Answer> {
  const contents = `${send.name} ${JSON.stringify(counted)}`;
  const key = unanswered.get(contents) ?? randomId();
  unanswered.set(contents, key);
  const withKey = send as (request: Request, key: string) => Promise<Answer>;
  try {
    const answer = await withKey(request, key);
    if (!isEmpty(answer)) unanswered.delete(contents);
    return answer;
  } catch (failure) {
    const { response } = (failure as RequestFailure | undefined) ?? {};
    if (hasRefused(response?.status)) unanswered.delete(contents);
    throw failure;
  }
}

/**
 * Call this when the user has seen what a function of a service has saved, for example in a list that was read again.
 * From then on the same contents are a new request, also if the last answer was lost.
 */
export function seenSince({ name }: { name: string }) {
  for (const contents of unanswered.keys()) {
    if (contents.startsWith(`${name} `)) unanswered.delete(contents);
  }
}
