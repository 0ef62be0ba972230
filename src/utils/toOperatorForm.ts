/**
 * Writes a Malaysian number in the operator's form, 60123456789. It may be typed or stored as 012…, 12…,
 * +60 (0)12… or 0060 12…. A foreign number stays a foreign number.
 */
export function toOperatorForm(number: string): string {
  const digits = number.replace(/\D/g, '');
  // The country code can be there twice: a field writes it after the first 0, and then the user types 0060 12….
  const bare = digits.replace(/^0+/, '').replace(/^(600*)+/, '60');
  if (bare.startsWith('60')) return bare;
  const isForeign = /^\s*(\+|00)\s*[1-9]/.test(number) || digits.startsWith('6');
  return isForeign || !digits ? bare : `60${bare}`;
}
