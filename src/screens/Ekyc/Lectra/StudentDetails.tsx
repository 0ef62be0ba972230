import { useState } from 'react';
import { View } from 'react-native';

import type { StudentState, University } from '#/api/ekycApi';
import { Button } from '#/components/Button';
import { Select } from '#/components/fields/Select';
import { EmailField, TextField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useForm } from '#/hooks/useForm';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import type { Translate } from '#/i18n/i18n';
import { stateRequest, univRequest } from '#/store/actions';
import { Refusal } from '#/utils/answers';
import { isPlainEmailAddress } from '#/utils/email';
import { unremembered } from '../unremembered';
import { useActivation } from '../useActivation';

const others: University = { idiptas: 'others', iptasname: 'Others' };
const years = Array.from({ length: 10 }, (_, at) => {
  const year = `Year ${at + 1}`;
  return { value: year, label: year };
});

const empty = {
  email: '',
  motherMaidenName: '',
  state: undefined as StudentState | undefined,
  university: undefined as University | undefined,
  /** Typed by the student when the list does not contain the university. */
  otherUniversity: '',
  studentId: '',
  yearOfStudy: '',
};

const judge = ({ email, motherMaidenName }: typeof empty, translate: Translate) => ({
  email: !email
    ? 'Please fill your Email'
    : isPlainEmailAddress(email)
      ? undefined
      : translate('InvalidEmailAddress'),
  motherMaidenName: motherMaidenName ? undefined : 'Please fill your Mother Maiden Name',
});

/** Returns the entries of a drop-down, as the service has sent them. */
const useList = <Entry,>(name: 'lectraStates' | 'lectraUniversities') =>
  (useAppSelector((state) => state[name].data) ?? []) as Entry[];

/** Asks who the student is, and where they study. */
export function StudentDetails() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const { save } = useActivation();
  const loading = useStoreBusy();
  const states = useList<StudentState>('lectraStates').filter(({ statename }) => statename);
  const listed = useList<University>('lectraUniversities').filter(({ iptasname }) => iptasname);
  const { form, field, change, check } = useForm(empty, (entered) => judge(entered, translate));
  const { state, university } = form;
  // After a change of the state, the chosen university stays, although the new list doesn't contain it.
  const isListed = [others, ...listed].some(({ idiptas }) => idiptas === university?.idiptas);
  const universities = [others, ...(university && !isListed ? [university] : []), ...listed];
  const isOther = university?.idiptas === others.idiptas;

  const [asked, setAsked] = useState(false);
  const readStates = () => {
    dispatch(stateRequest());
    setAsked(true);
  };
  useOnOpen(readStates);

  const chooseState = (idstate: string | number) => {
    change({ state: states.find((entry) => entry.idstate === idstate) });
    dispatch(univRequest({ idstate }));
  };

  const [next] = useTask(async () => {
    const { email, motherMaidenName, studentId, yearOfStudy } = form;
    if (!check()) throw new Refusal(Object.values(judge(form, translate)).find(Boolean));
    // The typed name counts only while "Others" is selected.
    const typed = isOther && form.otherUniversity.trim();
    const details = {
      motherMaidenName,
      studentId,
      yearOfStudy,
      selectedState: state?.idstate ?? '',
      selectedUniv: typed || (university?.idiptas ?? ''),
      stateName: state?.statename ?? '',
      univName: university?.iptasname ?? '',
    };
    save({ ...details, emailAddress: email, homeAddress: null });
    router.open('Scan', { ...details, email });
  });

  return (
    <Screen
      header={<Header title="LECTRA Subscription" band="gradient" />}
      busy={loading}
      footer={
        <>
          <Button text="Continue" icon="arrowRight" onPress={() => void next()} />
          <Button text="Cancel" preset="secondary" onPress={() => router.open('HomeSuperApp')} />
        </>
      }
    >
      <SectionTitle preset="title">Personal Details</SectionTitle>
      <Text>Please provide the following details for subscription purposes.</Text>
      <EmailField required title="Email" placeholder="Enter Your Email" {...field('email')} />
      <TextField
        required
        title="Mother’s Maiden Name"
        placeholder="Enter Your Mother's Maiden Name"
        {...unremembered}
        {...field('motherMaidenName')}
      />
      {asked && !loading && !states.length ? (
        <View>
          <Text preset="label">State</Text>
          <LoadFailed small text={undefined} onRetry={readStates} />
        </View>
      ) : (
        <Select
          title="State"
          placeholder="Select Your University State"
          choices={states.map(({ idstate, statename }) => ({ value: idstate, label: statename }))}
          value={state?.idstate}
          onChange={chooseState}
        />
      )}
      <Select
        title="University"
        placeholder="Select Your University"
        disabled={!state}
        choices={universities.map(({ idiptas, iptasname }) => ({
          value: idiptas,
          label: iptasname,
        }))}
        value={university?.idiptas}
        onChange={(id) =>
          change({ university: universities.find(({ idiptas }) => idiptas === id) })
        }
      />
      {isOther && <TextField placeholder="Enter Your University" {...field('otherUniversity')} />}
      <TextField title="Student ID" placeholder="Enter Student ID" {...field('studentId')} />
      <Select
        title="Year of Study"
        placeholder="Select Your Year of Study"
        choices={years}
        value={form.yearOfStudy}
        onChange={(yearOfStudy) => change({ yearOfStudy })}
      />
    </Screen>
  );
}
