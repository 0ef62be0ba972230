/** The typed mobile number or partner ID, and the digits that the app has added in front. */
export interface DealerId {
  text: string;
  added: '' | '6' | '60';
}

/**
 * Adds the country code to a mobile number while it is typed. Only digits, blanks, hyphens between digits and a
 * leading "+" make a mobile number. Any other character makes the text a partner ID, and the added digits are
 * removed.
 */
export function typeDealerId({ added }: DealerId, text: string): DealerId {
  if (!/^\s*\+?([\d\s]|\b-(?=\d))*$/.test(text)) {
    const own = added && text.startsWith(added) ? text.slice(added.length) : text;
    return { text: own, added: '' };
  }
  const digits = text.replace(/\D/g, '');
  if (!digits) return { text: '', added: '' };
  if (digits.startsWith('6')) return { text: digits, added };
  const prefix = digits.startsWith('0') ? '6' : '60';
  return { text: prefix + digits, added: prefix };
}
