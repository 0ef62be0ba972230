import { useState } from 'react';

import type { SuperAppUser } from '#/api/authApi';
import { profileApi } from '#/api/profileApi';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { setError } from '#/store/actions';
import { refreshPerson } from '#/store/person';
import { Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { hasCode } from '#/utils/values';

/** The person is asked to verify; the mail is on its way; the address is still not verified. */
export type EmailStep = 'ask' | 'sent' | 'notYet';

const thanks =
  'Thank you for your verification. You may now access the Kestrel App and enjoy all of its features';

/** The road from an address that nobody has proven to one that is the person's. */
export function useEmailVerification() {
  const dispatch = useAppDispatch();
  const translate = useText();
  const [step, setStep] = useState<EmailStep>();
  const [email, setEmail] = useState('');

  const show = (next: EmailStep, person: SuperAppUser) => {
    setEmail(person.email ?? '');
    setStep(next);
  };

  /** True once the mail is on its way; otherwise the person is told why not. */
  const sendMail = async () => {
    const answer = await profileApi.emailVerificationRequest({}).catch(() => undefined);
    if (hasCode(answer?.message, 7073)) return true;
    if (answer) setStep(undefined);
    const unknown = hasCode(answer?.message, 7000);
    dispatch(setError(unknown ? 'User not found' : 'Email verification error'));
    return false;
  };

  const [verify, sending] = useTask(async () => {
    setStep(undefined);
    if (await sendMail()) setStep('sent');
  });

  const [sendAgain, sendingAgain] = useTask(async () => {
    if (!(await sendMail())) return;
    setStep(undefined);
    // The dialog goes for a moment, so that one sees that it speaks of another mail.
    await new Promise((resolve) => setTimeout(resolve, 2000));
    setStep('sent');
  });

  const [goOn, checking] = useTask(async () => {
    setStep(undefined);
    const person = await refreshPerson();
    if (person?.emailVerified === 1) return show('notYet', person);
    if (person?.emailVerified !== 0) throw new Refusal(translate('Error500'));
    void ask({
      kind: 'verified',
      title: 'Email Verified',
      text: thanks,
      buttons: [translate('Close')],
    });
  });

  return {
    step,
    email,
    busy: sending || sendingAgain || checking,
    verify,
    goOn,

    /** Asks a person whose address is not verified, unless they would rather not be asked. */
    check(person: SuperAppUser) {
      if (person.emailVerified === 1 && person.emailVerificationPopup !== false)
        show('ask', person);
    },

    sendAgain,

    close() {
      setStep(undefined);
      profileApi.updateEmailVerification().catch(() => {});
    },
  };
}
