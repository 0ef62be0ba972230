const run = '[^\\s<>()[\\].,;:@"]';
const person = `(?:${run}+(?:\\.${run}+)*|".+")`;
const address = new RegExp(`^${person}@(?:${run}+\\.)+${run}{2,}$`);

export const isValidEmailAddress = (text: string) => address.test(text);

const domain = '(?:\\[\\d{1,3}(?:\\.\\d{1,3}){3}\\]|(?:[A-Za-z\\d-]+\\.)+[A-Za-z]{2,})';
const mailAddress = new RegExp(`^${person}@${domain}$`);

/** An address at a domain that mail servers accept. Orders of the online store need one. */
export const isMailAddress = (text: string) => mailAddress.test(text);

const plainRun = '[\\w~#$&*+={}|/?-]+';
const plainAddress = new RegExp(`^${plainRun}(?:\\.${plainRun})*@${domain}$`);

/** An address of plain letters, digits and a few signs. The activation of a SIM card accepts no other. */
export const isPlainEmailAddress = (text: string) => plainAddress.test(text);
