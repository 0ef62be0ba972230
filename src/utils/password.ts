/** The rule for passwords in the older forms. The account service makes the final decision. */
export const isStrongPassword = (text: string) =>
  [/^.{8,}$/, /[0-9]/, /[A-Z]/, /[a-z]/].every((rule) => rule.test(text));
