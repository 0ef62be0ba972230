import { useState } from 'react';

type Problems<Form> = Partial<Record<keyof Form, string>>;

interface Options {
  /** Also says what is wrong with a text field once the person has left it. */
  early?: boolean;
}

/**
 * The fields of a form, judged by a pure function: `field('email')` gives a text field its value, its
 * change and what is wrong. Nothing is called wrong before the person has tried to go on with `check`, or
 * has left the field, where the form is `early`.
 */
export function useForm<Form extends object>(
  initial: Form,
  judge: (form: Form) => Problems<Form> = () => ({}),
  { early = false }: Options = {},
) {
  const [form, setForm] = useState(initial);
  const [tried, setTried] = useState(false);
  const [left, setLeft] = useState<ReadonlySet<string>>(new Set());
  const found = judge(form);
  const problems = Object.fromEntries(
    Object.entries(found).filter(([name]) => tried || left.has(name)),
  ) as Problems<Form>;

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
      ...(early && { onBlur: () => setLeft((before) => new Set(before).add(String(name))) }),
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
      setLeft(new Set());
    },
  };
}
