import type { ApiAnswer } from '#/api/client';
import { uploadDocument } from '#/api/ekycApi';
import { once, type ServiceFunction } from '#/api/once';
import { translate } from '#/i18n/i18n';
import { isTold, isTurnedDown, isUntouched, made, Refusal, Unconfirmed } from '#/utils/answers';
import type { PickedFile } from './activation';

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

/**
 * Sends a form until the service says yes or no. Forms with the same contents have one key, so that the service
 * carries them out only once. `typed` is the part of the form that counts for this, if not all of it.
 */
export const submit = <Form extends object, Answer extends ApiAnswer>(
  send: ServiceFunction<Form, Answer>,
  form: Form,
  patience?: Patience,
  typed?: object,
) => persist(() => made(once(send, form, typed)), patience);

/**
 * Sends a picture for a later request. When no answer comes, that request hasn't been sent, so nothing is uncertain:
 * the user reads that the network failed, and can try again.
 */
export const sendPicture = (file: PickedFile, iccid: string | null, patience?: Patience) =>
  persist(() => uploadDocument(file, iccid ?? ''), patience).catch((failure) => {
    throw failure instanceof Unconfirmed ? new Refusal(translate('NetworkError')) : failure;
  });
