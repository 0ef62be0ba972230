import type { ApiAnswer } from '#/api/client';
import { translate } from '#/i18n/i18n';
import { Refusal } from '#/hooks/useTask';
import { refusalText } from '#/utils/messages';
import { isYes } from '#/utils/values';

/** A good answer. Any other ends the task with the reason that the service gives. */
export function allowed<Answer extends ApiAnswer>(answer: Answer): Answer {
  if (isYes(answer.status)) return answer;
  throw new Refusal(refusalText(answer));
}

/** What a good answer holds. */
export function dataOf<Data>(answer: ApiAnswer & { data?: Data }): Data {
  const { data } = allowed(answer);
  if (data) return data;
  throw new Refusal(translate('Error500'));
}
