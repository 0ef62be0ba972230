/** For a field whose text no keyboard, browser or spelling service may keep. */
export const unremembered = {
  autoComplete: 'off',
  autoCorrect: false,
  spellCheck: false,
  importantForAutofill: 'no',
} as const;
