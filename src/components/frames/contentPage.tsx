import { useAppSelector } from '#/hooks/store';
import type { TextKey } from '#/i18n/types';
import { inLanguage } from '#/utils/pageUrl';
import { WebPage } from './WebPage';

interface Page {
  tx?: TextKey;
  title?: string;
  address: string;
  /** The address takes no language. */
  plain?: boolean;
}

/** The screen of a route that is one page of the operator, in the person's language. */
export function contentPage({ address, plain, ...head }: Page) {
  return function ContentPage() {
    const locale = useAppSelector((state) => state.root.locale);
    return <WebPage {...head} address={plain ? address : inLanguage(address, locale)} />;
  };
}
