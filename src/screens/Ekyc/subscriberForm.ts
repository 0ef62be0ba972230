import type { Translate } from '#/i18n/i18n';
import type { TextKey } from '#/i18n/types';
import type { ActivationRecord } from '#/store/activation';
import { isPlainEmailAddress } from '#/utils/email';

export interface SubscriberForm {
  emailAddress: string;
  motherMaidenName: string;
  universityCompanyName: string;
  universityCompanyAddress: string;
  homeAddress: string;
}

interface Question {
  name: keyof SubscriberForm;
  label: TextKey;
  /** Shown when the answer has other characters than letters, digits and common signs. */
  invalid: TextKey;
}

const everybody: Question[] = [
  { name: 'emailAddress', label: 'EmailAddress', invalid: 'InvalidEmailAddress' },
  { name: 'motherMaidenName', label: 'MotherMaidenName', invalid: 'InvalidMotherName' },
];

/** Returns the questions for a subscriber. A visitor is also asked where they live, work or study. */
export function questionsFor({ documentType, selectedVisaType }: ActivationRecord): Question[] {
  if (documentType !== 'passport') return everybody;
  if (selectedVisaType === 'tourist') {
    const label = 'TemporaryAddress';
    return [...everybody, { name: 'homeAddress', label, invalid: 'InvalidTemporaryAddress' }];
  }
  const isStudent = selectedVisaType === 'student';
  return [
    ...everybody,
    {
      name: 'universityCompanyName',
      label: isStudent ? 'UniversityName' : 'CompanyName',
      invalid: 'InvalidUniversityCompanyName',
    },
    {
      name: 'universityCompanyAddress',
      label: isStudent ? 'UniversityAddress' : 'CompanyAddress',
      invalid: 'InvalidUniversityCompanyAddress',
    },
    { name: 'homeAddress', label: 'LocalAddress', invalid: 'InvalidLocalAddress' },
  ];
}

const isPlainText = (text: string) => /^[\w\s~@#$&*()+=[\]{}|:,./<>?-]*$/.test(text);

/** Returns the problems of the answers, by question, in the order of the questions. */
export function subscriberProblems(
  form: SubscriberForm,
  questions: Question[],
  translate: Translate,
) {
  const wrong = questions.flatMap(({ name, label, invalid }) => {
    const text = form[name].trim();
    const type = translate(label);
    if (!text) return [[name, translate('RequiredField', { field: type })]];
    const isValid = name === 'emailAddress' ? isPlainEmailAddress(text) : isPlainText(text);
    return isValid ? [] : [[name, translate(invalid, { type })]];
  });
  return Object.fromEntries(wrong) as Partial<Record<keyof SubscriberForm, string>>;
}
