import type { ApiAnswer } from '#/api/client';
import { confirmed } from '#/hooks/confirmed';
import { alone } from '#/hooks/onePayment';
import { forgetAmounts, readUncertainLines, refreshLines } from '#/store/lines';
import { Refusal, Unconfirmed } from '#/utils/answers';
import { refusalOf } from '#/utils/messages';

/**
 * Sends a purchase that a line pays by itself, and returns the answer once it was carried out. A refusal ends
 * the task in the service's own words; an answer that says neither yes nor no counts as lost, for the money
 * may have moved.
 */
export const carriedOut = <Answer extends ApiAnswer>(
  msisdn: string,
  send: () => Promise<Answer>,
  isDone: (answer: Answer) => boolean,
): Promise<Answer> =>
  alone(async () => {
    try {
      const answer = await confirmed(send());
      if (isDone(answer)) return answer;
      const words = refusalOf(answer);
      throw words ? new Refusal(words) : new Unconfirmed(undefined, readUncertainLines);
    } catch (failure) {
      if (failure instanceof Unconfirmed) forgetAmounts([msisdn]);
      throw failure;
    }
  });

/** A line has paid from its balance, which is unknown until the lines have been read. */
export function readBalances(msisdn: string) {
  forgetAmounts([msisdn]);
  return refreshLines();
}
