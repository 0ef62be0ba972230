/*
 * Turns a fixed table of questions into one select each and keeps no state of its own. The parent
 * passes the answers in and receives each change through a callback.
 */
import type { ProfileAnswerRecord as Answers } from '#/api/profileApi';
import { Select } from '#/components/fields/Select';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';

/**
 * The order of the labels is part of the data: '25-34' stands second and is sent as 2. Moving or
 * inserting a label would change what stored answers mean.
 */
const questions: { field: keyof Answers; tx: TextKey; placeholder: TextKey; labels: string[] }[] = [
  {
    field: 'ageGroup',
    tx: 'AgeGroup',
    placeholder: 'AgeGroupPlaceholder',
    labels: ['15-24', '25-34', '35-44', '45-54', '55-64', '>65'],
  },
  {
    field: 'gender',
    tx: 'Gender',
    placeholder: 'GenderPlaceholder',
    labels: ['Male', 'Female', 'Others', 'Rather not say'],
  },
  {
    field: 'maritalStatus',
    tx: 'MaritalStatus',
    placeholder: 'MaritalStatusPlaceholder',
    labels: ['Married', 'Single', 'Rather not say'],
  },
  {
    field: 'educationLevel',
    tx: 'EducationLevel',
    placeholder: 'EducationLevelPlaceholder',
    labels: [
      'Secondary school',
      'Pre-University',
      'Diploma',
      'Undergraduate',
      'Masters',
      'Doctorate',
    ],
  },
  {
    field: 'race',
    tx: 'Race',
    placeholder: 'RacePlaceholder',
    labels: ['Malay', 'Chinese', 'Indian', 'Iban', 'Kadazan', 'Bajau', 'Murut', 'Sikh', 'Others'],
  },
];

interface Props {
  answers: Answers;
  /**
   * Receives only the field that changed, such as { race: 3 } for 'Indian', so the parent has to
   * merge it into the other answers.
   */
  onAnswer: (answer: Answers) => void;
}

/** Five questions about the person. The services know an answer by its place in the list, from 1. */
export function ProfileAnswers({ answers, onAnswer }: Props) {
  const translate = useText();
  // The result is an array, so each select needs a key; the field name serves, being unique in the
  // table.
  return questions.map(({ field, tx, placeholder, labels }) => (
    <Select
      key={field}
      tx={tx}
      placeholder={translate(placeholder)}
      choices={labels.map((label, at) => ({ value: at + 1, label }))}
      value={answers[field]}
      onChange={(value) => onAnswer({ [field]: value })}
    />
  ));
}
