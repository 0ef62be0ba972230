import { useState } from 'react';

type Problems<Form> = Partial<Record<keyof Form, string>>;

/**
 * The fields of a form, judged by a pure function: `field('email')` gives a text field its value, its
 * change and what is wrong. Nothing is called wrong before the person has tried to go on with `check`.
 */
export function useForm<Form extends object>(
  initial: Form,
  judge: (form: Form) => Problems<Form> = () => ({}),
) {
  const [form, setForm] = useState(initial);
  const [tried, setTried] = useState(false);
  const found = judge(form);
  const problems = tried ? found : ({} as Problems<Form>);

  const change = (changes: Partial<Form>) => setForm((before) => ({ ...before, ...changes }));

  return {
    form,
    change,
    problems,
    /** For a text field, as `{...field('email')}`. */
    field: <Name extends keyof Form>(name: Name) => ({
      value: form[name],
      onChangeText: (value: Form[Name]) => change({ [name]: value } as unknown as Partial<Form>),
      error: problems[name],
    }),
    /** Yes when nothing is wrong; otherwise the fields say what is. */
    check() {
      const ready = Object.values(found).every((problem) => !problem);
      setTried(!ready);
      return ready;
    },
    reset() {
      setForm(initial);
      setTried(false);
    },
  };
}
