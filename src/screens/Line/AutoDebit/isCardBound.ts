import type { ApiAnswer } from '#/api/client';
import { isYes } from '#/utils/values';

/**
 * Only the status 0 proves that a line has no card. A refusal has the status false, none, or a reason in
 * `message_extra`.
 */
export const hasNoCard = ({ status, message_extra }: ApiAnswer) =>
  String(status) === '0' && !message_extra;

/**
 * Whether a card pays the bills of a line. Undefined when the service has refused to tell. Some services
 * send false in place of 0, so false is a refusal only when it comes with a reason.
 */
export function isCardBound(answer: ApiAnswer): boolean | undefined {
  if (isYes(answer.status)) return true;
  const isNo = hasNoCard(answer) || (answer.status === false && !answer.message_extra);
  return isNo ? false : undefined;
}
