import type { Wording } from '#/i18n/types';
import { isTurnedDown } from './answers';

/**
 * Sends new secrets, such as a PIN, that can't be read afterwards. When an answer is lost, the secret may
 * be saved all the same, and the next request is then refused. So after a refusal `counts` asks the service
 * whether one of the secrets without an answer is valid.
 *
 * Returns the answer. If a secret is now valid, also returns that secret and the text for the user:
 * `success`, or that an earlier secret counts.
 */
export function secretSender<Secret>(
  counts: (secret: Secret) => Promise<boolean>,
  success: Wording,
) {
  const unanswered = new Map<string, Secret>();

  return async <Answer>(
    secret: Secret,
    send: () => Promise<Answer>,
    isGood: (answer: Answer) => boolean,
  ): Promise<{ answer: Answer; counting?: Secret; told?: Wording }> => {
    const key = JSON.stringify(secret);
    let answer: Answer;
    try {
      answer = await send();
    } catch (failure) {
      if (!isTurnedDown(failure)) unanswered.set(key, secret);
      throw failure;
    }
    const maybe = isGood(answer) ? [] : [...unanswered];
    for (const [other, earlier] of maybe) {
      if (!(await counts(earlier))) continue;
      unanswered.clear();
      const told = other === key ? success : 'EarlierTryCounts';
      return { answer, counting: earlier, told };
    }
    unanswered.clear();
    return isGood(answer) ? { answer, counting: secret, told: success } : { answer };
  };
}
