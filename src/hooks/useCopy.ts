import { useEffect, useRef, useState } from 'react';

import { copyText } from '#/platform/clipboard';

/** Copies a text; `copied` is true for two seconds once it lies on the clipboard. */
export function useCopy(): [copy: (text: string) => Promise<void>, copied: boolean] {
  const [copied, setCopied] = useState(false);
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const copy = async (text: string) => {
    if (!text || !(await copyText(text))) return;
    clearTimeout(timer.current);
    setCopied(true);
    timer.current = setTimeout(() => setCopied(false), 2000);
  };
  return [copy, copied];
}
