import { Select } from '#/components/fields/Select';
import { TextField } from '#/components/fields/TextField';
import { Text } from '#/components/Text';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useForm } from '#/hooks/useForm';
import { useChoices, useText } from '#/hooks/useText';
import { setError } from '#/store/actions';
import { identityOf } from '#/store/activation';
import { ActivationScreen } from './ActivationScreen';
import { subscriberProblems, questionsFor, type SubscriberForm } from './subscriberForm';
import { unremembered } from './unremembered';
import { useActivation } from './useActivation';

const empty: SubscriberForm = {
  emailAddress: '',
  motherMaidenName: '',
  universityCompanyName: '',
  universityCompanyAddress: '',
  homeAddress: '',
};

/** Asks for what is not on the new subscriber's document. */
export function SubscriberDetails() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const { record, save } = useActivation();
  const documents = useChoices('DocumentTypesOtherCountry');
  const visas = useChoices('VisaTypes');
  const questions = questionsFor(record);
  const judge = (form: SubscriberForm) => subscriberProblems(form, questions, translate);
  const { form, field, check } = useForm(empty, judge);

  const next = () => {
    if (!check()) {
      const problems = Object.values(judge(form));
      return void dispatch(setError(problems.map((problem) => `• ${problem}\n`).join('')));
    }
    const answer = (name: keyof SubscriberForm) => form[name].trim();
    const email = answer('emailAddress');
    const motherMaidenName = answer('motherMaidenName');
    save({
      ocr: identityOf(record),
      emailAddress: email,
      motherMaidenName,
      homeAddress: answer('homeAddress') || null,
      universityCompanyName: answer('universityCompanyName') || null,
      universityCompanyAddress: answer('universityCompanyAddress') || null,
    });
    const route = record.selectedVisaType ? 'UploadSupportDocs' : 'SimActivationSummary';
    router.open(route, { email, motherMaidenName });
  };

  const [first, second, ...others] = questions.map(({ name, label }) => (
    <TextField
      key={name}
      required
      tx={label}
      placeholder={translate(label)}
      {...(name === 'emailAddress'
        ? { inputMode: 'email', autoCapitalize: 'none', autoComplete: 'email' }
        : unremembered)}
      {...field(name)}
    />
  ));
  return (
    <ActivationScreen
      tx="SubscriberInformation"
      onNext={next}
      alerts={{
        error: { subTitleComponent: <Text tx="DisclaimerMessageSubsInfo" preset="small" center /> },
      }}
    >
      {first}
      {second}
      {record.documentType === 'passport' && (
        <>
          <Select
            disabled
            tx="DocumentType"
            placeholder={translate('PleaseSelect')}
            choices={documents}
            value={record.documentType}
            onChange={() => {}}
          />
          <Select
            disabled
            tx="VisaType"
            placeholder={translate('PleaseSelect')}
            choices={visas}
            value={record.selectedVisaType}
            onChange={() => {}}
          />
        </>
      )}
      {others}
    </ActivationScreen>
  );
}
