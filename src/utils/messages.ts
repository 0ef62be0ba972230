import type { ApiAnswer, RequestFailure } from '#/api/client';
import { translate, translateSent } from '#/i18n/i18n';
import { BexaResultCodes, EcommerceResultCodes } from '#/i18n/resultCodes';

/** The errors of each field. Some services send one text in place of a list. */
type FieldErrors = Record<string, string | string[]>;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/**
 * The text for a failed request, or for anything else that was thrown. Undefined when
 * there is no text for the user.
 */
export function extractExceptionMessage(failure: unknown): string | undefined {
  // A fault in the app, such as a record without a field that it must have. Its text is for developers.
  if (failure instanceof TypeError || failure instanceof RangeError) {
    console.warn(failure);
    return undefined;
  }
  const { message, code, response } = (failure ?? {}) as RequestFailure;
  // The body may have what the user typed, so it must not be logged.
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
    if (isRecord(body)) {
      const { message, errors } = body as ApiAnswer;
      if (typeof message === 'string' && !/^\d+$/.test(message)) return message;
      const code = message ?? errors?.find(({ msg }) => msg)?.msg;
      if (code != null) return codeText(code);
    }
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
export const formatExtraErrors = (errors: FieldErrors) =>
  Object.values(errors)
    .map((texts) => `• ${[texts].flat().join('\n')}`)
    .join('\n');

/** The text of a refused answer: from its details, else from its data, else its own message. */
export function failedResponseMessage(answer: ApiAnswer & { data?: unknown }) {
  if (answer.message_extra != null) return answer.message_extra.message;
  if (answer.data) return (answer.data as { message?: string }).message;
  return answer.message;
}

/** A bare code says nothing to the user, and neither does the word "success" that many services send with each answer. */
const hasWords = (text: unknown): text is string =>
  typeof text === 'string' && /[^\d\s]/.test(text) && text.toLowerCase() !== 'success';

/** The errors of the fields, one line each. */
const fieldErrors = (extra: unknown) =>
  isRecord(extra) && isRecord(extra.errors) && formatExtraErrors(extra.errors as FieldErrors);

/**
 * The service's own words for a refusal, in any of the places where services put them.
 */
export function refusalOf(answer: unknown): string | undefined {
  if (!isRecord(answer)) return undefined;
  const { message_extra, data, message } = answer;
  const words = [
    fieldErrors(message_extra),
    message_extra,
    isRecord(message_extra) && message_extra.message,
    isRecord(data) && data.message,
    message,
  ];
  return words.find(hasWords);
}

/** The service's own words for a success, or `otherwise`. */
export function successText(answer: { message?: unknown; data?: unknown }, otherwise: string) {
  const { message, data } = answer;
  const words = [message, isRecord(data) && data.message].find(hasWords);
  return words ?? otherwise;
}

/** The service's words, else the text of the code, else a general text. */
export const refusalText = (answer: ApiAnswer) =>
  refusalOf(answer) ?? codeText(answer?.errors?.find(({ msg }) => msg)?.msg ?? answer?.message);

const shown = (code: unknown) => (code == null ? undefined : String(code));

/** The mini market's text for a result code, or the message of a failed request. */
export const ecommerceResponseMessage = (value: unknown) =>
  EcommerceResultCodes[String(value)] ??
  (isRecord(value) ? (value as RequestFailure).message : shown(value));

/**
 * The text for a market's refusal. The code may be inside a record, or in a list of errors. A code without a text
 * stands in brackets behind a general text, because the care line needs it.
 */
export function marketRefusal(answer: ApiAnswer | undefined): string {
  const { message, errors = [] } = (answer ?? {}) as { message?: unknown; errors?: unknown[] };
  const [first, second] =
    isRecord(message) && Array.isArray(message.errors) ? message.errors : errors;
  // Of several errors the second one is the important one.
  const codes = [message, second, first].map((value: unknown) =>
    isRecord(value) ? (value.message ?? value.msg) : value,
  );
  const text = codes.map(ecommerceResponseMessage).find((words) => words && /\D/.test(words));
  const code = codes.find((value) => /^\d+$/.test(String(value)));
  return text ?? [translate('Error500'), code && `(${code})`].filter(Boolean).join(' ');
}

/**
 * The Bexa market has texts for only a few of its codes. Any other code shows unchanged. Nothing uses this yet: a
 * dealer would read a bare number, so the pages take `marketRefusal`.
 */
export const BEXAResponseMessage = (code: unknown) => BexaResultCodes[String(code)] ?? shown(code);

/**
 * The reason for a refusal by the points engine: a code in its data comes before any text. Nothing uses this yet.
 */
export function zunoFailedResponseMessage(answer: ApiAnswer & { data?: unknown }) {
  const { data, message, message_extra } = answer;
  if (data != null) return isRecord(data) && Object.hasOwn(data, 'id') ? data.id : message;
  return message_extra || message;
}

/** The text for a result code, or a general text. A value that is already a text is returned unchanged. */
export const codeText = (code: unknown) => {
  const given = typeof code === 'string' || typeof code === 'number' ? String(code).trim() : '';
  const text = /^\d+$/.test(given) ? translateSent(given) : given;
  return /\D/.test(text) ? text : translate('Error500');
};
