import { translate } from '#/i18n/i18n';
import { openLink } from '#/platform/links';
import { ask } from '#/utils/dialog';
import { outsideAddress } from '#/utils/pageUrl';

/**
 * Opens a web page, a map, a mail or a call in the phone's own app for it, and a link of this app in this
 * app. Resolves to false when that fails.
 */
export async function openOutside(address: string | null | undefined): Promise<boolean> {
  const target = outsideAddress(address);
  return (
    !!target &&
    openLink(target).then(
      () => true,
      () => false,
    )
  );
}

/** Opens a link from a text, and shows a dialog when that fails. */
export async function followLink(address: string) {
  if (await openOutside(address)) return;
  await ask({ kind: 'warning', text: translate('PageNotOpened'), buttons: [translate('Back')] });
}
