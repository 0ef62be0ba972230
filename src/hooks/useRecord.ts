import { useRef, useState } from 'react';

import { useRouter } from './navigation';
import { useOnFocus } from './useOnFocus';
import { useTask } from './useTask';

interface Options {
  /** Reads the record anew each time the page comes to the front, not only when the page opens. */
  again?: 'focus';
  /** The caption of the way out after a failure, if the page has its own. */
  exit?: string;
}

/**
 * Reads the record that a page shows: `const { record, loading, reload } = useRecord(read)`. A page without its
 * record is useless, so a failure offers to try again or leaves the page. Once there is a record, it stays when
 * a later reading fails.
 */
export function useRecord<Kept>(read: () => Promise<Kept>, { again, exit }: Options = {}) {
  const router = useRouter();
  const [record, setRecord] = useState<Kept>();
  const [reload, loading] = useTask(
    async () => {
      const found = await read();
      setRecord(() => found);
    },
    record === undefined
      ? { reads: true, onFailure: 'retry', leave: router.back, exit }
      : { reads: true, onFailure: 'quiet' },
  );
  const isOpen = useRef(false);
  useOnFocus(() => {
    if (again || !isOpen.current) void reload();
    isOpen.current = true;
  });
  return { record, loading, reload };
}
