const run = '[^\\s<>()[\\].,;:@"]';
const address = new RegExp(`^(?:${run}+(?:\\.${run}+)*|".+")@(?:${run}+\\.)+${run}{2,}$`);

export const isValidEmailAddress = (text: string) => address.test(text);

const plainRun = '[\\w~#$&*+={}|/?-]+';
const label = '[A-Za-z\\d-]+\\.';
const plainAddress = new RegExp(
  `^${plainRun}(?:\\.${plainRun})*@(?:\\[\\d{1,3}(?:\\.\\d{1,3}){3}\\]|(?:${label})+[A-Za-z]{2,})$`,
);

/** An address in plain letters, digits and a few signs: the activation of a SIM card keeps no other. */
export const isPlainEmailAddress = (text: string) => plainAddress.test(text);
