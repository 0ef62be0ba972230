/** The rule of the earlier forms; the account service has the last word on every password. */
export const isStrongPassword = (text: string) =>
  [/^.{8,}$/, /[0-9]/, /[A-Z]/, /[a-z]/].every((rule) => rule.test(text));
