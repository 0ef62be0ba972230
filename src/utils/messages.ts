import type { ApiAnswer, RequestFailure } from '#/api/client';
import { translate } from '#/i18n/i18n';

type FieldErrors = Record<string, string[]>;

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
    if (isRecord(body) && body.error) return middlewareApiError(body.error as FieldErrors);
    if (isRecord(body) && Object.hasOwn(body, 'message')) return body.message as string;
  } catch {
    return fallback;
  }
  if (response?.status === 408 || code === 'ECONNABORTED') return 'Request time out';
  return response?.status ? translate('Error500') : fallback;
}

/** The first text of each field, one line each. */
export function middlewareApiError(errors: FieldErrors): string | undefined {
  const lines = Object.values(errors).map(([first]) => `• ${first}\n`);
  return lines.length ? lines.join('') : undefined;
}

/** All texts of each field. */
export const formatExtraErrors = (errors: FieldErrors) =>
  Object.values(errors)
    .map((texts) => `• ${texts.join('\n')}`)
    .join('\n');

/** The text of a refused answer: the detail, else the payload's word, else the answer's own. */
export function failedResponseMessage(answer: ApiAnswer & { data?: unknown }) {
  if (answer.message_extra != null) return answer.message_extra.message;
  if (answer.data) return (answer.data as { message?: string }).message;
  return answer.message;
}

/** The text for the digits of a result code; a code that has none shows as it is. */
export const codeText = (code: unknown) => translate(String(code));
