/**
 * Returns the digits of a code field after its text has changed. Users paste codes with blanks and hyphens,
 * or the whole message with the code. A complete code replaces what the field had before.
 */
export function typedCode(text: string, before: string, length: number): string {
  const added = text.startsWith(before) ? text.slice(before.length) : text;
  const runs = added.split(/\D+/);
  const whole = runs.find((run) => run.length === length) ?? runs.join('');
  return (whole.length >= length ? whole : text.replace(/\D/g, '')).slice(0, length);
}
