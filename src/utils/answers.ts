import type { ApiAnswer, RequestFailure } from '#/api/client';
import { translate } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';
import { codeText, extractExceptionMessage, marketRefusal, refusalText } from './messages';
import { hasCode, isYes } from './values';

/** Thrown by a task whose request was answered with a no; its text is for the person, as it stands. */
export class Refusal extends Error {}

/** Nothing has failed, but it can't be done like this; it shows as a warning. */
export class Warning extends Refusal {}

/**
 * The request may have been carried out all the same, so nothing offers to send it again. Once the person has
 * been told, `readAgain` finds out what is true.
 */
export class Unconfirmed extends Refusal {
  constructor(
    text = translate('CouldNotConfirm'),
    readonly readAgain?: () => unknown,
  ) {
    super(text);
  }
}

/** Whether a service has read the request and turned it down, so that nothing was carried out. */
export const isTurnedDown = (failure: unknown) => {
  if (failure instanceof Refusal) return !(failure instanceof Unconfirmed);
  const status = (failure as RequestFailure | undefined)?.response?.status;
  return status !== undefined && status >= 400 && status < 500 && status !== 408;
};

/** Whether the person knows of a failure already, so that nothing more is said. */
export const isTold = (failure: unknown) => !!(failure as RequestFailure | undefined)?.isTold;

/** What a failed piece of work tells the person; it always tells something. */
export const failureText = (failure: unknown): string =>
  (failure instanceof Refusal ? failure.message : extractExceptionMessage(failure)) ||
  translate('Error500');

/**
 * For what can be done only once: a no, or no answer, may follow when it was done already, because the network
 * repeated the request or another phone was first. So `find` looks, and what it finds takes the failure's place.
 */
export async function orFound<Result, Found>(
  work: () => Promise<Result>,
  find: () => Promise<Found | undefined>,
): Promise<Result | Found> {
  try {
    return await work();
  } catch (failure) {
    const found = isTold(failure) ? undefined : await find().catch(() => undefined);
    if (found === undefined) throw failure;
    return found;
  }
}

/** Goes on when the answer is good. Any other ends the task in the service's own words. */
export function accepted(answer: ApiAnswer, isGood?: unknown): asserts isGood;
export function accepted(answer: ApiAnswer, isGood: unknown = isYes(answer.status)) {
  if (!isGood) throw new Refusal(refusalText(answer));
}

/** Ends a task with the text that the table has for a result code; without one the task goes on. */
export function refuse(code: unknown, texts: Record<number, TextKey | (string & {})>) {
  const text = texts[Number(code)];
  if (text) throw new Refusal(translate(text));
}

/**
 * Returns the answer when it has one of these codes. Any other ends the task, with the service's words, the
 * text of its code, or a general one.
 */
export function granted<Answer extends ApiAnswer>(answer: Answer, ...codes: number[]): Answer {
  if (hasCode(answer?.message, ...codes)) return answer;
  const reason = answer?.errors?.find(({ msg }) => msg)?.msg;
  throw new Refusal(reason ? codeText(reason) : refusalText(answer ?? {}));
}

/** The same for an answer of a market, whose codes have texts of their own. */
export function expectCode<Answer extends ApiAnswer>(answer: Answer, ...codes: number[]): Answer {
  if (hasCode(answer?.message, ...codes)) return answer;
  throw new Refusal(marketRefusal(answer));
}

/** What a good answer holds; one that is refused or holds nothing ends the task. */
export function dataOf<Data>(answer: ApiAnswer & { data?: Data }): Data {
  accepted(answer);
  if (answer.data) return answer.data;
  throw new Refusal(translate('Error500'));
}
