/** Writes a Malaysian number in international form without the plus: 012… and 12… both become 6012…. */
export function parseMsisdn(text: string): string {
  if (text.length >= 12) return text;
  const digits = text.replace(/\D/g, '');
  return digits.startsWith('60') ? digits : `60${digits.replace(/^0/, '')}`;
}
