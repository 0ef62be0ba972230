import { AppConfig } from '#/config/appConfig';
import { share } from '#/platform/share';
import { useCopy } from './useCopy';
import { useText } from './useText';

/** Sends a friend the address of the app. Without a share sheet the message is copied. */
export function useShareApp(): [
  shareApp: (referralCode?: string) => Promise<void>,
  copied: boolean,
] {
  const translate = useText();
  const [copy, copied] = useCopy();

  const shareApp = async (referralCode?: string) => {
    const text = translate('shareMessage', { site: AppConfig.shareUrl });
    const message = referralCode ? `${text}&ref=${encodeURIComponent(referralCode)}` : text;
    const told = { title: translate('shareTitle'), subject: translate('shareSubject'), message };
    if (!(await share(told))) await copy(message);
  };
  return [shareApp, copied];
}
