import type { AutoDebitCard } from '#/api/lineApi';

/** The gateway's test card, in the format of a card that is bound to a line. */
export const boundCard = (CardHolderName = ''): AutoDebitCard => ({
  IssuerBank: 'MERANTI BANK',
  CardNumber: '4242 4242 4242 4242',
  CardHolderName,
});

/** The cards that pay bills automatically from the start, by the line's number. */
export const autoDebits = [['60165550005', boundCard('KUMAR A/L RAJAN')]] as const;
