import type { ApiAnswer } from '#/api/client';
import { confirmed } from '#/hooks/confirmed';
import { forgetAmounts, refreshLines } from '#/store/lines';
import { Refusal, Unconfirmed } from '#/utils/answers';
import { refusalOf } from '#/utils/messages';

/**
 * The answer to a purchase that was carried out. A refusal ends the task in the service's own words; an
 * answer that says neither yes nor no counts as lost, for the money may have moved.
 */
export async function carriedOut<Answer extends ApiAnswer>(
  request: Promise<Answer>,
  isDone: (answer: Answer) => boolean,
): Promise<Answer> {
  const answer = await confirmed(request);
  if (isDone(answer)) return answer;
  const words = refusalOf(answer);
  if (words) throw new Refusal(words);
  void refreshLines();
  throw new Unconfirmed();
}

/** A line has paid from its balance, which is unknown until the lines have been read. */
export function readBalances(msisdn: string) {
  forgetAmounts([msisdn]);
  return refreshLines();
}
