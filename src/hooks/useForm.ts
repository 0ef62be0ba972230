import { NavigationRouteContext } from '@react-navigation/native';
import { use, useEffect, useState } from 'react';

type Problems<Form> = Partial<Record<keyof Form, string>>;

interface Options {
  /** Shows the error of a text field as soon as the user has left it. */
  early?: boolean;
}

/** The names of the screens with a form in which the user has entered something that isn't saved yet. */
const begun = new Set<string>();
export const hasEntries = (screen: string) => begun.has(screen);
/** Call this when a service has said yes: from then on, nothing is lost if the screen closes. */
export const haveArrived = (screen = '') => void begun.delete(screen);

/**
 * The fields of a form, checked by the pure function `judge`. `field('email')` returns the value, the
 * change handler and the error of a text field. Errors show only after `check` has found one or, in an
 * `early` form, once the user has left the field.
 */
export function useForm<Form extends object>(
  initial: Form,
  judge: (form: Form) => Problems<Form> = () => ({}),
  { early = false }: Options = {},
) {
  const [form, setForm] = useState(initial);
  const [tried, setTried] = useState(false);
  const [left, setLeft] = useState<ReadonlySet<string>>(new Set());
  const screen = use(NavigationRouteContext)?.name;
  useEffect(() => () => haveArrived(screen), [screen]);
  const found = judge(form);
  const problems = Object.fromEntries(
    Object.entries(found).filter(([name]) => tried || left.has(name)),
  ) as Problems<Form>;

  const change = (changes: Partial<Form>) => {
    setForm((before) => ({ ...before, ...changes }));
    if (screen) begun.add(screen);
  };

  return {
    form,
    change,
    problems,
    /** Props for a text field: `{...field('email')}`. */
    field: <Name extends keyof Form>(name: Name) => ({
      value: form[name],
      onChangeText: (value: Form[Name]) => change({ [name]: value } as unknown as Partial<Form>),
      error: problems[name],
      ...(early && { onBlur: () => setLeft((before) => new Set(before).add(String(name))) }),
    }),
    /** Returns true when nothing is wrong. Otherwise the fields show their errors. */
    check() {
      const ready = Object.values(found).every((problem) => !problem);
      setTried(!ready);
      return ready;
    },
    reset() {
      setForm(initial);
      haveArrived(screen);
      setTried(false);
      setLeft(new Set());
    },
  };
}
