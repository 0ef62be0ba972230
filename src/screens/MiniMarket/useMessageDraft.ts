import { useState } from 'react';

import { readDate } from '#/utils/dates';

interface Message {
  message: string;
  createdAt: string;
}

const timeOf = ({ createdAt }: Pick<Message, 'createdAt'>) => readDate(createdAt).getTime();

/**
 * The message that the user is writing. It stays until it has been sent. After a lost answer it also goes when it shows
 * in the conversation, because one more press would send it twice. `own` are the user's messages as they were last read.
 */
export function useMessageDraft(own: Message[]) {
  const [text, setText] = useState('');
  /** The time of the newest message before this one was sent. */
  const [last, setLast] = useState<number>();
  const hasArrived = own.some(
    (one) => last !== undefined && timeOf(one) > last && one.message === text.trim(),
  );
  return {
    text: hasArrived ? '' : text,
    write(next: string) {
      setText(next);
      setLast(undefined);
    },
    /** Call it before the message is sent, with the newest ones so far. Otherwise an older one could count for it. */
    follows: (messages: Pick<Message, 'createdAt'>[]) =>
      setLast((before) => before ?? Math.max(0, ...messages.map(timeOf))),
  };
}
