import type { ApiAnswer, RequestFailure } from '#/api/client';
import { translate } from '#/i18n/i18n';
import { BexaResultCodes, EcommerceResultCodes } from '#/i18n/resultCodes';

/** What is wrong with each field; some services give one text in place of a list. */
type FieldErrors = Record<string, string | string[]>;

const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === 'object' && value !== null;

/** The text for a request that failed, or for anything else that was thrown on the way. */
export function extractExceptionMessage(failure: unknown): string | undefined {
  const { message, code, response } = (failure ?? {}) as RequestFailure;
  // The answer's body may hold what the person typed, so it stays out of the log.
  console.debug('request failed:', message, response?.status, code);

  const fallback = message === 'Network Error' ? translate('NetworkError') : message;
  const body = response?.data;
  try {
    if (isRecord(body) && body.error) {
      if (typeof body.error === 'string') return body.error;
      return middlewareApiError(body.error as FieldErrors);
    }
    if (isRecord(body) && Object.hasOwn(body, 'message')) return body.message as string;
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

/** The text of a refused answer: the detail, else the payload's word, else the answer's own. */
export function failedResponseMessage(answer: ApiAnswer & { data?: unknown }) {
  if (answer.message_extra != null) return answer.message_extra.message;
  if (answer.data) return (answer.data as { message?: string }).message;
  return answer.message;
}

/** The text of a refusal whose payload says nothing: the detail, else the answer's own word. */
export const refusalText = ({ message, message_extra }: ApiAnswer) =>
  String(message_extra?.message ?? message ?? 'Error500');

const shown = (code: unknown) => (code == null ? undefined : String(code));

/** The mini market's text for a result code, or for a request that failed. */
export const ecommerceResponseMessage = (value: unknown) =>
  EcommerceResultCodes[String(value)] ??
  (isRecord(value) ? (value as RequestFailure).message : shown(value));

/** The Bexa market explains few of its codes; any other shows as it is. */
export const BEXAResponseMessage = (code: unknown) => BexaResultCodes[String(code)] ?? shown(code);

/** The points engine's word for a refusal: a code in its payload counts before any text. */
export function zunoFailedResponseMessage(answer: ApiAnswer & { data?: unknown }) {
  const { data, message, message_extra } = answer;
  if (data != null) return isRecord(data) && Object.hasOwn(data, 'id') ? data.id : message;
  return message_extra || message;
}

/** The text for the digits of a result code; one without a text shows as it is. */
export const codeText = (code: unknown) => translate(String(code ?? 'Error500'));
