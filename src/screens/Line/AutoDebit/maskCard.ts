/** "**** **** **** 4242": only the last four digits show, however the service writes the number. */
export const maskCard = (number: string) =>
  number
    .replace(/[\s-]/g, '')
    .replace(/x|\d(?=(?:\D*\d){4})/g, '*')
    .replace(/.{4}(?=.)/g, '$& ');
