import type { TextKey } from '#/i18n/types';
import { isTurnedDown } from './answers';

type Text = TextKey | (string & {});

/**
 * Sends new secrets, such as a PIN, that nobody can read afterwards. When an answer is lost, the secret may
 * have been saved all the same, and the next request is refused. After a refusal, therefore, the service is
 * asked whether one of those without an answer counts.
 *
 * The result has the answer and, where a secret now counts, that secret and what to tell the person: `success`,
 * or that it is an earlier one.
 */
export function secretSender<Secret>(counts: (secret: Secret) => Promise<boolean>, success: Text) {
  const unanswered = new Map<string, Secret>();

  return async <Answer>(
    secret: Secret,
    send: () => Promise<Answer>,
    isGood: (answer: Answer) => boolean,
  ): Promise<{ answer: Answer; counting?: Secret; told?: Text }> => {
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
