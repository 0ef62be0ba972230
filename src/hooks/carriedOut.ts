import type { ApiAnswer } from '#/api/client';
import { translate } from '#/i18n/i18n';
import { forgetAmounts, readUncertainLines, refreshLines } from '#/store/lines';
import { Refusal, Unconfirmed } from '#/utils/answers';
import { refusalOf } from '#/utils/messages';
import { isYes } from '#/utils/values';
import { confirmed } from './confirmed';
import { alone } from './onePayment';

/**
 * Sends a purchase that a line pays from its own balance, and returns the answer when it was carried out.
 * Throws a `Refusal` when it was refused, with the service's words or, without any, the text `refused`.
 * Throws `Unconfirmed` when the answer is lost or unclear, because the line may have paid.
 */
export const carriedOut = <Answer extends ApiAnswer>(
  msisdn: string,
  send: () => Promise<Answer>,
  isDone: (answer: Answer) => boolean,
  refused = translate('Error500'),
): Promise<Answer> =>
  alone(async () => {
    const unknown = translate('LineNotConfirmed');
    try {
      const answer = await confirmed(send(), readUncertainLines, unknown);
      if (isDone(answer)) return answer;
      const { status } = answer;
      const isNo = status !== undefined && !isYes(status);
      const words = refusalOf(answer) ?? (isNo ? refused : undefined);
      throw words ? new Refusal(words) : new Unconfirmed(unknown, readUncertainLines);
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
