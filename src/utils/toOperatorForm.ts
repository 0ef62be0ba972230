/**
 * Writes a Malaysian number in the operator's form, 60123456789. It may be typed or stored as 012…, 12…,
 * +60 (0)12… or 0060 12…. A foreign number stays a foreign number.
 */
export function toOperatorForm(number: string): string {
  const digits = number.replace(/\D/g, '');
  // A field writes 60 after the first 0. If the user goes on to type 0060 12…, the country code is there twice.
  const bare = digits.replace(/^0+/, '').replace(/^60(?=60(\d{9,})?$)/, '');
  if (bare.startsWith('60')) return `60${bare.slice(2).replace(/^0+/, '')}`;
  const isForeign = /^\s*(\+|00)\s*[1-9]/.test(number) || digits.startsWith('6');
  return isForeign || !digits ? bare : `60${bare}`;
}
