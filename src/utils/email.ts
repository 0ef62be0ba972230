const run = '[^\\s<>()[\\].,;:@"]';
const address = new RegExp(`^(?:${run}+(?:\\.${run}+)*|".+")@(?:${run}+\\.)+${run}{2,}$`);

export const isValidEmailAddress = (text: string) => address.test(text);
