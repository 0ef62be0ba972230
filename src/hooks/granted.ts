import type { ApiAnswer } from '#/api/client';
import { translate } from '#/i18n/i18n';
import { codeText, marketRefusal, refusalText } from '#/utils/messages';
import { hasCode } from '#/utils/values';
import { Refusal } from './useTask';

/**
 * Gives the answer back when it has one of these codes. Any other ends the task, with the service's
 * words, the text of its code, or a general one: what somebody has pressed never ends in silence.
 */
export function granted<Answer extends ApiAnswer>(answer: Answer, ...codes: number[]): Answer {
  if (hasCode(answer?.message, ...codes)) return answer;
  const reason = answer?.errors?.find(({ msg }) => msg)?.msg;
  const text = reason ? codeText(reason) : refusalText(answer ?? {});
  throw new Refusal(/^\d+$/.test(text) ? translate('Error500') : text);
}

/** The same for an answer of a market, whose codes have texts of their own. */
export function expectCode<Answer extends ApiAnswer>(answer: Answer, ...codes: number[]): Answer {
  if (hasCode(answer?.message, ...codes)) return answer;
  throw new Refusal(marketRefusal(answer));
}
