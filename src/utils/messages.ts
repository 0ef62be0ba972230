import type { ApiAnswer, RequestFailure } from '#/api/client';
import { translate } from '#/i18n/i18n';
import { BexaResultCodes, EcommerceResultCodes } from '#/i18n/resultCodes';

/** What is wrong with each field; some services give one text in place of a list. */
type FieldErrors = Record<string, string | string[]>;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** The text for a request that failed, or for anything else that was thrown on the way. */
export function extractExceptionMessage(failure: unknown): string | undefined {
  // The app's own mistake, such as a record that lacks what it must have: its words are for developers.
  if (failure instanceof TypeError || failure instanceof RangeError) {
    console.warn(failure);
    return undefined;
  }
  const { message, code, response } = (failure ?? {}) as RequestFailure;
  // The answer's body may hold what the person typed, so it stays out of the log.
  console.debug('request failed:', message, response?.status, code);

  const fallback =
    message === 'Network Error'
      ? translate('NetworkError')
      : typeof message === 'string'
        ? message
        : undefined;
  const body = response?.data;
  try {
    if (isRecord(body) && body.error) {
      if (typeof body.error === 'string') return body.error;
      return middlewareApiError(body.error as FieldErrors);
    }
    if (isRecord(body) && typeof body.message === 'string') return body.message;
  } catch {
    return fallback;
  }
  if (response?.status === 408 || code === 'ECONNABORTED') return 'Request time out';
  return response?.status ? translate('Error500') : fallback;
}

/** The first text of each field, one line each. */
export function middlewareApiError(errors: FieldErrors): string | undefined {
  const firsts = Object.values(errors).flatMap((texts) =>
    typeof texts === 'string' ? texts : texts.slice(0, 1),
  );
  return firsts.map((first) => `• ${first}\n`).join('') || undefined;
}

/** All texts of each field. */
const formatExtraErrors = (errors: FieldErrors) =>
  Object.values(errors)
    .map((texts) => `• ${[texts].flat().join('\n')}`)
    .join('\n');

/** The text of a refused answer: the detail, else the payload's word, else the answer's own. */
export function failedResponseMessage(answer: ApiAnswer & { data?: unknown }) {
  if (answer.message_extra != null) return answer.message_extra.message;
  if (answer.data) return (answer.data as { message?: string }).message;
  return answer.message;
}

/** The service's own words for a refusal, wherever it puts them; a code is no words. */
export function refusalOf(answer: unknown): string | undefined {
  if (!isRecord(answer)) return undefined;
  const { message_extra, data, message } = answer;
  const words = [
    message_extra,
    isRecord(message_extra) && message_extra.message,
    isRecord(data) && data.message,
    message,
  ];
  return words.find((text): text is string => typeof text === 'string' && /[^\d\s]/.test(text));
}

/** What is wrong with each field, else the text of the refusal, or of its code, or a general one. */
export function refusalText(answer: ApiAnswer) {
  const errors = answer?.message_extra?.errors;
  return isRecord(errors) && Object.keys(errors).length
    ? formatExtraErrors(errors)
    : (refusalOf(answer) ?? codeText(answer?.message));
}

const shown = (code: unknown) => (code == null ? undefined : String(code));

/** The mini market's text for a result code, or for a request that failed. */
export const ecommerceResponseMessage = (value: unknown) =>
  EcommerceResultCodes[String(value)] ??
  (isRecord(value) ? (value as RequestFailure).message : shown(value));

/**
 * What a market means by a refusal. Its code at times stands inside a record, and a list of errors in place
 * of it; a bare number without a text tells nobody anything.
 */
export function marketRefusal(answer: ApiAnswer | undefined): string {
  const { message, errors = [] } = (answer ?? {}) as { message?: unknown; errors?: unknown[] };
  const [first, second] =
    isRecord(message) && Array.isArray(message.errors) ? message.errors : errors;
  // Of several errors the second one counts.
  const codes = [message, second, first].map((value: unknown) =>
    isRecord(value) ? (value.message ?? value.msg) : value,
  );
  const text = codes.map(ecommerceResponseMessage).find((words) => words && /\D/.test(words));
  return text ?? translate('Error500');
}

/** The Bexa market explains few of its codes; any other shows as it is. */
export const BEXAResponseMessage = (code: unknown) => BexaResultCodes[String(code)] ?? shown(code);

/** The points engine's word for a refusal: a code in its payload counts before any text. */
export function zunoFailedResponseMessage(answer: ApiAnswer & { data?: unknown }) {
  const { data, message, message_extra } = answer;
  if (data != null) return isRecord(data) && Object.hasOwn(data, 'id') ? data.id : message;
  return message_extra || message;
}

/** The text for the digits of a result code, or a general one; words show as they are. */
export const codeText = (code: unknown) => {
  const shown = typeof code === 'string' || typeof code === 'number' ? String(code).trim() : '';
  const text = /^\d+$/.test(shown) ? translate(shown) : shown;
  return /\D/.test(text) ? text : translate('Error500');
};
