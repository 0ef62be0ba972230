import { isTold, isTurnedDown, isUntouched, Unconfirmed } from '#/utils/answers';

export interface Patience {
  /** How long to try, in milliseconds. */
  lasts?: number;
  /** Called after that time. Resolves to true to go on trying. */
  goOn?: () => Promise<boolean>;
  /** Tells the user what is unknown. */
  unclear?: () => Unconfirmed;
}

const pause = () => new Promise((resolve) => setTimeout(resolve, 2000));

/**
 * Repeats a request until an answer comes. `send` must be safe to repeat: `once` gives each try the same key.
 *
 * Not every service knows the key. So a refusal that follows a lost answer says nothing: the first try may have been
 * carried out, and the second one refused for that. The outcome is then unknown, as when no answer comes at all.
 */
export async function persist<Answer>(
  send: () => Promise<Answer>,
  { lasts = 4000, goOn = async () => false, unclear = () => new Unconfirmed() }: Patience = {},
): Promise<Answer> {
  let isLost = false;
  for (let end = Date.now() + lasts; ; await pause()) {
    try {
      return await send();
    } catch (failure) {
      const isAnswer = isTold(failure) || isTurnedDown(failure);
      isLost ||= !isAnswer && !isUntouched(failure);
      const goesOn = !isAnswer && (Date.now() < end || (await goOn()));
      if (!goesOn) throw isLost ? unclear() : failure;
      if (Date.now() >= end) end = Date.now() + lasts;
    }
  }
}
