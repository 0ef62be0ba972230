import type { ApiAnswer } from '#/api/client';
import { isYes } from '#/utils/values';

/**
 * Whether a card pays the bills of a line: 1 = yes, 0 = no. Undefined when the service has refused to tell. Some
 * services send false in place of 0, so false is a refusal only when it comes with a reason.
 */
export function isCardBound({ status, message_extra }: ApiAnswer): boolean | undefined {
  if (isYes(status)) return true;
  const isNo = String(status) === '0' || (status === false && !message_extra);
  return isNo ? false : undefined;
}
