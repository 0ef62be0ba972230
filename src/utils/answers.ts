import type { ApiAnswer, RequestFailure } from '#/api/client';
import { hasRefused } from '#/api/hasRefused';
import { canRepeat } from '#/api/once';
import { translate } from '#/i18n/i18n';
import type { Wording } from '#/i18n/types';
import {
  codeText,
  extractExceptionMessage,
  marketRefusal,
  refusalOf,
  refusalText,
} from './messages';
import { hasCode, isYes } from './values';

/**
 * A no: the service has refused the request, or the app did before it sent one. The text is shown to the
 * user unchanged.
 */
export class Refusal extends Error {
  constructor(
    text?: string,
    /** The title of the dialog, if it isn't "Error" or "Warning". */
    readonly title?: string,
  ) {
    super(text);
  }
}

/** A no that is not an error: the request just can't be done like this. */
export class Warning extends Refusal {}

/**
 * Neither a yes nor a no: the request may have been carried out. So no dialog offers to send it again, and
 * what it may have changed must be read again.
 */
export class Unconfirmed extends Warning {
  constructor(text = translate('CouldNotConfirm'), title = translate('NotConfirmed')) {
    super(text, title);
  }
}

/** The same for a form or a secret that was sent with `once`. It can be sent again, and is saved only once. */
export class Unsaved extends Unconfirmed {
  constructor() {
    super(translate('SaveNotConfirmed'));
  }
}

/** Whether a service has read the request and refused it, so that nothing was carried out. */
export const isTurnedDown = (failure: unknown) => {
  if (failure instanceof Refusal) return !(failure instanceof Unconfirmed);
  return hasRefused((failure as RequestFailure | undefined)?.response?.status);
};

/** Whether the service would refuse the same request again. It would not after too many requests (429). */
export const isFinal = (failure: unknown) =>
  isTurnedDown(failure) && (failure as RequestFailure).response?.status !== 429;

/** Whether a request has failed before any service has carried it out: no new token came for it. */
export const isUntouched = (failure: unknown) =>
  !!(failure as RequestFailure | undefined)?.isUntouched;

/** Whether the user knows of a failure already, so that no dialog is needed. */
export const isTold = (failure: unknown) => !!(failure as RequestFailure | undefined)?.isTold;

/** The text that tells the user about a failure. Only a refusal whose title says all has none. */
export const failureText = (failure: unknown): string =>
  failure instanceof Refusal && (failure.message || failure.title)
    ? failure.message
    : extractExceptionMessage(failure) || translate('Error500');

/** How a service says no. Returns the refusal, or undefined when the answer is no clear no. */
type No<Answer = ApiAnswer> = (answer: Answer) => Refusal | undefined;

/** The codes with which several services say that nothing was paid. */
const refusals = [8001, 8004, 8014, 8016, 8055];

/** Whether the answer has one of these result codes. Some services put it into `code`, others into `message`. */
export const says = ({ message, code }: ApiAnswer, ...codes: number[]) =>
  hasCode(message, ...codes) || hasCode(code, ...codes);

const isBad = (status: unknown) => status !== undefined && !isYes(status);
const innerStatus = ({ data }: ApiAnswer & { data?: { status?: unknown } }) => data?.status;

/** A service says no with words, a bad status or a known code. Without words of its own, `text` is shown. */
export const noWith =
  (text = translate('Error500')): No =>
  (answer) => {
    const isRefused =
      isBad(answer.status) || isBad(innerStatus(answer)) || says(answer, ...refusals);
    // Words beside a good status tell nothing: "Your request is being processed."
    const words = isRefused || answer.status === undefined ? refusalOf(answer) : undefined;
    return words || isRefused ? new Refusal(words ?? text) : undefined;
  };

/** The same for a service whose result codes are all known: any code that is not its yes is a no. */
export const noByCode =
  (text?: string): No =>
  (answer) =>
    Number(answer.message ?? answer.code) > 0
      ? new Refusal(refusalOf(answer) ?? text ?? translate('Error500'))
      : noWith(text)(answer);

/** A market says no with any other code than its yes. */
export const marketNo: No = (answer) =>
  answer.message == null ? undefined : new Refusal(marketRefusal(answer));

/**
 * Decides how a request ended that changes something, such as money or a plan. Returns the answer when it is the
 * service's yes: a good status, unless `isDone` names another one. Throws a `Refusal` for its no, and `unclear` for
 * all else: a lost or an empty answer, the page of a proxy, a word that nobody knows.
 */
export async function made<Answer extends ApiAnswer>(
  request: Promise<Answer>,
  isDone: (answer: Answer) => unknown = ({ status }) => isYes(status),
  no: No<Answer> = noWith(),
  unclear: () => Unconfirmed = () => (canRepeat(request) ? new Unsaved() : new Unconfirmed()),
): Promise<Answer> {
  const answer: unknown = await request.catch((failure: unknown) => {
    if (isTold(failure) || isUntouched(failure) || failure instanceof Refusal) throw failure;
    if (isTurnedDown(failure)) throw new Refusal(failureText(failure));
  });
  const isAnswer = typeof answer === 'object' && !!answer && Object.keys(answer).length > 0;
  if (!isAnswer) throw unclear();
  if (isDone(answer as Answer)) return answer as Answer;
  throw no(answer as Answer) ?? unclear();
}

/** The same for a market, whose yes is one of these codes. */
export const madeAtMarket = <Answer extends ApiAnswer>(
  request: Promise<Answer>,
  ...codes: number[]
) => made(request, (answer) => says(answer, ...codes), marketNo);

/** For a request that is sent with `once`, and whose codes the caller reads. Throws only when no answer has come. */
export const answered = <Answer extends ApiAnswer>(request: Promise<Answer>) =>
  made(request, () => true);

/**
 * Reads the record that a request has named by its id, such as a voucher, when the request ended
 * with neither a yes nor a no. A record that shows the change is the answer. A refusal stays a refusal.
 */
export async function orRecorded<Answer, Found>(
  request: Promise<Answer>,
  find: () => Promise<Found | undefined>,
): Promise<Answer | Found> {
  try {
    return await request;
  } catch (failure) {
    const found = failure instanceof Unconfirmed ? await find().catch(() => undefined) : undefined;
    if (found === undefined) throw failure;
    return found;
  }
}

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
export function grantedAtMarket<Answer extends ApiAnswer>(
  answer: Answer,
  ...codes: number[]
): Answer {
  if (hasCode(answer?.message, ...codes)) return answer;
  throw new Refusal(marketRefusal(answer));
}

/** Returns the data of a good answer. Throws when the request was refused or there is no data. */
export function dataOf<Data>(answer: ApiAnswer & { data?: Data }): Data {
  accepted(answer);
  if (answer.data) return answer.data;
  throw new Refusal(translate('Error500'));
}
