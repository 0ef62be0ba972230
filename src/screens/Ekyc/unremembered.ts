/** Props for a field whose text must not be kept by a keyboard, a browser or a spelling service. */
export const unremembered = {
  autoComplete: 'off',
  autoCorrect: false,
  spellCheck: false,
  importantForAutofill: 'no',
} as const;
