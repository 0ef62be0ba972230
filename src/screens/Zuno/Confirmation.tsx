/*
 * Asks the service whether the member has agreed to the terms, and shows them as a web page only
 * if not. Both an earlier agreement and a new one lead through the same step, which notes it in
 * the store and opens the programme's home.
 */
import { useState } from 'react';

import { zunoApi } from '#/api/zunoApi';
import { Button } from '#/components/Button';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { WebPage } from '#/components/frames/WebPage';
import { AppConfig } from '#/config/appConfig';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { root } from '#/store/actions';
import { zunoEmail } from '#/store/signOns';
import { accepted } from '#/utils/answers';
import { inLanguage } from '#/utils/pageUrl';
import { hasCode } from '#/utils/values';

/** The programme's terms. A member accepts them once, before the home of the programme opens. */
export function Confirmation() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const locale = useAppSelector((state) => state.root.locale);
  // Stays false until the service answers 27012, so a member who has already agreed sees a busy
  // screen and not the terms.
  const [mustAgree, setMustAgree] = useState(false);

  const goOn = () => {
    dispatch(root.updateIsCheckTncAgreement(true));
    // Replaces this screen, so that going back from the home does not lead to the terms again.
    router.replace('ZunoHome');
  };

  const [check, checking] = useTask(
    async () => {
      const answer = await zunoApi.checkTncAgreement({ email: await zunoEmail() });
      // Must return before the check below, which expects 27012 and would treat this code as a
      // wrong one.
      if (hasCode(answer.code, 27013)) return goOn();
      accepted(answer, hasCode(answer.code, 27012));
      setMustAgree(true);
    },
    { reads: true, leave: router.back },
  );
  useOnOpen(() => void check());

  const [agree, agreeing] = useTask(
    async () => {
      const answer = await zunoApi.agreeOnTnc({ email: await zunoEmail(), agree: true });
      if (hasCode(answer.code, 27015)) return goOn();
      // 27014: the consent was not saved. The terms stay open, so that the member can try again.
      accepted(answer, hasCode(answer.code, 27014));
    },
    { leave: router.back },
  );

  // After this point the page is shown, and its button stays disabled until the page has either
  // appeared or failed to load.
  if (!mustAgree) return <Screen statusBar="dark" busy={checking} />;
  return (
    <WebPage
      header={<GoBackArrow />}
      address={inLanguage(AppConfig.ZunoConfirmation, locale)}
      busy={agreeing}
      footer={(shown, failed) => (
        <Button tx="AgreeAndContinue" disabled={!shown && !failed} onPress={() => void agree()} />
      )}
    />
  );
}
