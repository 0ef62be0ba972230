import type { ComponentProps } from 'react';

import { useAppSelector } from '#/hooks/useAppStore';
import { inLanguage } from '#/utils/pageUrl';
import { WebPage } from './WebPage';

interface Page extends Pick<ComponentProps<typeof WebPage>, 'tx' | 'title' | 'ground' | 'tone'> {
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
