import type { ApiAnswer, RequestFailure } from '#/api/client';
import { translate } from '#/i18n/i18n';
import type { Wording } from '#/i18n/types';
import { codeText, extractExceptionMessage, marketRefusal, refusalText } from './messages';
import { hasCode, isYes } from './values';

/** Thrown by a task when a service refuses its request. The text is shown to the user unchanged. */
export class Refusal extends Error {}

/** Not an error: the request just can't be done like this. Shows as a warning. */
export class Warning extends Refusal {}

/**
 * The request may have been carried out, although no good answer came. So no dialog offers to send it
 * again. `readAgain` runs when the user has closed the dialog, and reads what is true.
 */
export class Unconfirmed extends Refusal {
  constructor(
    text = translate('CouldNotConfirm'),
    readonly readAgain?: () => unknown,
  ) {
    super(text);
  }
}

/** Whether a service has read the request and refused it, so that nothing was carried out. */
export const isTurnedDown = (failure: unknown) => {
  if (failure instanceof Refusal) return !(failure instanceof Unconfirmed);
  const status = (failure as RequestFailure | undefined)?.response?.status;
  return status !== undefined && status >= 400 && status < 500 && status !== 408;
};

/** Whether the user knows of a failure already, so that no dialog is needed. */
export const isTold = (failure: unknown) => !!(failure as RequestFailure | undefined)?.isTold;

/** The text that tells the user about a failure. Never empty. */
export const failureText = (failure: unknown): string =>
  (failure instanceof Refusal ? failure.message : extractExceptionMessage(failure)) ||
  translate('Error500');

/**
 * For work that can be done only once. It may fail although it was done already, because the network
 * repeated the request or another phone was first. So after a failure `find` looks for the result and, if
 * there is one, it is returned.
 */
export async function orFound<Result, Found>(
  work: () => Promise<Result>,
  find: (failure: unknown) => Promise<Found | undefined>,
): Promise<Result | Found> {
  try {
    return await work();
  } catch (failure) {
    const found = isTold(failure) ? undefined : await find(failure).catch(() => undefined);
    if (found === undefined) throw failure;
    return found;
  }
}

/**
 * The same for a result that does not tell which request it came from, such as a voucher that has gone to
 * somebody. So `find` looks only when no answer came. A refusal stays a refusal.
 */
export const orArrived = <Result, Found>(
  work: () => Promise<Result>,
  find: () => Promise<Found | undefined>,
) => orFound(work, async (failure) => (failure instanceof Unconfirmed ? find() : undefined));

/** Throws the service's own words when the answer is not good. */
export function accepted(answer: ApiAnswer, isGood?: unknown): asserts isGood;
export function accepted(answer: ApiAnswer, isGood: unknown = isYes(answer.status)) {
  if (!isGood) throw new Refusal(refusalText(answer));
}

/** Throws when the table has a text for this result code. */
export function refuse(code: unknown, texts: Record<number, Wording>) {
  const text = texts[Number(code)];
  if (text) throw new Refusal(translate(text));
}

/**
 * Returns the answer when it has one of these codes. Otherwise throws the service's words, the text
 * of the code, or a general text.
 */
export function granted<Answer extends ApiAnswer>(answer: Answer, ...codes: number[]): Answer {
  if (hasCode(answer?.message, ...codes)) return answer;
  const reason = answer?.errors?.find(({ msg }) => msg)?.msg;
  throw new Refusal(reason ? codeText(reason) : refusalText(answer ?? {}));
}

/** The same as `granted` for an answer of a market, whose codes have texts of their own. */
export function expectCode<Answer extends ApiAnswer>(answer: Answer, ...codes: number[]): Answer {
  if (hasCode(answer?.message, ...codes)) return answer;
  throw new Refusal(marketRefusal(answer));
}

/** Returns the data of a good answer. Throws when the request was refused or there is no data. */
export function dataOf<Data>(answer: ApiAnswer & { data?: Data }): Data {
  accepted(answer);
  if (answer.data) return answer.data;
  throw new Refusal(translate('Error500'));
}
