import { copyText } from '#/platform/clipboard';
import { useMoment } from './useMoment';

/** Copies a text; `copied` is then true for two seconds. */
export function useCopy(): [copy: (text: string) => Promise<void>, copied: boolean] {
  const [copied = false, show] = useMoment<boolean>(2000);
  const copy = async (text: string) => {
    if (text && (await copyText(text))) show(true);
  };
  return [copy, copied];
}
