/*
 * Edits five profile answers held in local state and sends them all to the earlier profile service
 * on save. The answers start from the current user in the store, and ProfileAnswers reports each
 * change as a partial record that is merged into them. Once saved, the user data from the service
 * goes into the store, a success dialog is shown, and the form closes.
 */
import { useState } from 'react';

import type { SuperAppUser } from '#/api/authApi';
import type { ProfileAnswerRecord as Answers } from '#/api/profileApi';
import { type EarlierAnswers, selfcareProfileApi } from '#/api/selfcareProfileApi';
import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { root, type UserInfo } from '#/store/actions';
import { currentUser } from '#/store/selectors';
import { accepted } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { hasCode } from '#/utils/values';
import { ProfileAnswers } from '../ProfileAnswers';

/** The five questions in the earlier profile, which has its own names for the answers. */
export function PersonalDetailsForm() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const person = useAppSelector(currentUser) as (EarlierAnswers & SuperAppUser) | undefined;
  // Translates the service's names with underscores into the ones ProfileAnswers uses; save does
  // the reverse, so a new question needs a line in both places. Questions without a stored answer
  // start as undefined.
  const [answers, setAnswers] = useState<Answers>({
    ageGroup: person?.age_group,
    educationLevel: person?.education_level,
    gender: person?.gender,
    maritalStatus: person?.marital_status,
    race: person?.race,
  });

  // No field shows the billing country. The earlier profile expects to be asked for it.
  const [readCountry, reading] = useTask(
    async (id?: number) => {
      await selfcareProfileApi.getCountryInformation({ id });
    },
    { reads: true },
  );
  useOnOpen(() => {
    // An address that is not an array is treated as an empty list, so the search below finds
    // nothing and no request is sent.
    const addresses = Array.isArray(person?.address) ? person.address : [];
    const billing = addresses.find((entry) => entry.address_type_id === 1);
    if (billing) void readCountry(billing.country_id);
  });

  const [save, saving] = useTask(async () => {
    const answer = await selfcareProfileApi.updateProfile({
      age_group: answers.ageGroup,
      education_level: answers.educationLevel,
      gender: answers.gender,
      marital_status: answers.maritalStatus,
      race: answers.race,
      user_id: person?.id,
    });
    const { code, message, data } = answer;
    // Checked before the store is touched, because data is only meant as user info when the code
    // is 18017.
    accepted(answer, hasCode(code, 18017));
    dispatch(root.addUserInfo(data as UserInfo));
    // The annotation keeps this a tuple with one item; TypeScript would otherwise infer string[].
    const buttons: [string] = [translate('Back')];
    const title = translate('Success');
    // Waiting for the dialog keeps the form open beneath it until the user has answered.
    await ask({ kind: 'success', title, text: String(message), buttons, about: 'app' });
    router.back();
  });

  return (
    <Screen
      header={<Header tx="EditPersonalDetails" band="none" />}
      busy={saving || reading}
      footer={<Button tx="SAVE" icon="arrowRight" onPress={() => void save()} />}
    >
      <ProfileAnswers
        answers={answers}
        onAnswer={(answer) => setAnswers({ ...answers, ...answer })}
      />
    </Screen>
  );
}
