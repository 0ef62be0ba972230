import { copyText } from '#/platform/clipboard';
import { useMoment } from './useMoment';

/** Copies a text; `copied` is true for two seconds once it lies on the clipboard. */
export function useCopy(): [copy: (text: string) => Promise<void>, copied: boolean] {
  const [copied = false, show] = useMoment<boolean>(2000);
  const copy = async (text: string) => {
    if (text && (await copyText(text))) show(true);
  };
  return [copy, copied];
}
