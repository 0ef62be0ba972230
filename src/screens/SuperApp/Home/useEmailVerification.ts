import { useState } from 'react';

import type { SuperAppUser } from '#/api/authApi';
import { profileApi } from '#/api/profileApi';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { refreshPerson } from '#/store/person';
import { Refusal } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { hasCode } from '#/utils/values';

/** What the prompt says: please verify the address, the mail was sent, or the address is still not verified. */
export type EmailStep = 'ask' | 'sent' | 'notYet';

const thanks =
  'Thank you for your verification. You may now access the Kestrel App and enjoy all of its features';

/** Guides the user through the verification of their e-mail address. */
export function useEmailVerification() {
  const translate = useText();
  const [step, setStep] = useState<EmailStep>();
  const [email, setEmail] = useState('');

  const show = (next: EmailStep, person: SuperAppUser) => {
    setEmail(person.email ?? '');
    setStep(next);
  };

  const sendMail = async () => {
    const answer = await profileApi.emailVerificationRequest({}).catch(() => undefined);
    if (hasCode(answer?.message, 7073)) return;
    if (answer) setStep(undefined);
    const unknown = hasCode(answer?.message, 7000);
    throw new Refusal(unknown ? 'User not found' : 'Email verification error');
  };

  const [verify, sending] = useTask(async () => {
    setStep(undefined);
    await sendMail();
    setStep('sent');
  });

  const [sendAgain, sendingAgain] = useTask(async () => {
    await sendMail();
    setStep(undefined);
    // The prompt closes for a moment, so that the user notices that another mail was sent.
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
      about: 'app',
    });
  });

  return {
    step,
    email,
    busy: sending || sendingAgain || checking,
    verify,
    goOn,

    /** Opens the prompt if the address is not verified, unless the user has closed the prompt before. */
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
