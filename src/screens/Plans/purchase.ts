import type { ApiAnswer } from '#/api/client';
import { confirmed } from '#/hooks/confirmed';
import { alone } from '#/hooks/onePayment';
import { forgetAmounts, readUncertainLines, refreshLines } from '#/store/lines';
import { Refusal, Unconfirmed } from '#/utils/answers';
import { refusalOf } from '#/utils/messages';

/**
 * Sends a purchase that a line pays from its own balance, and returns the answer when it was carried out.
 * Throws a `Refusal` with the service's words when it was refused. Throws `Unconfirmed` when the answer is
 * lost or unclear, because the line may have paid.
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

/** Reads the balances again after a line has paid. Until then the amounts of this line are unknown. */
export function readBalances(msisdn: string) {
  forgetAmounts([msisdn]);
  return refreshLines();
}
