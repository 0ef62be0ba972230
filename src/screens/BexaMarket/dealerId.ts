/** A number or a partner ID as it is typed, and what the app has put in front of it. */
export interface DealerId {
  text: string;
  added: '' | '6' | '60';
}

/**
 * A mobile number gets its country code. Only digits, blanks, hyphens between digits and a leading "+" are
 * one; as soon as a letter follows it is a partner ID, and what was put in front goes again.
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
