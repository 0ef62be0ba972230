import type { AutoDebitCard } from '#/api/lineApi';

/** The card that the gateway's page pays with, as it binds it to a line. */
export const boundCard = (CardHolderName = ''): AutoDebitCard => ({
  IssuerBank: 'MERANTI BANK',
  CardNumber: '4242 4242 4242 4242',
  CardHolderName,
});

/** The lines whose bills a card pays from the start. */
export const autoDebits = [['60165550005', boundCard('KUMAR A/L RAJAN')]] as const;
