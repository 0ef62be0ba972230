/**
 * The digits of a code field after a change of its text. People paste codes with blanks and hyphens, and the
 * whole message that a code came in; a whole code takes the place of what the field held before.
 */
export function typedCode(text: string, before: string, length: number): string {
  const added = text.startsWith(before) ? text.slice(before.length) : text;
  const whole = added.match(new RegExp(`\\d{${length}}`))?.[0] ?? added.replace(/\D/g, '');
  return (whole.length >= length ? whole : text.replace(/\D/g, '')).slice(0, length);
}
