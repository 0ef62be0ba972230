/** The operator's numbers as the texts of every language name them. */
export const careLine = '1800-22-8278';

/** Answers the keyword DATA with the data that a line has left. */
export const dataBalanceShortCode = '22827';
