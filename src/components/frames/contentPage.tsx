import type { ComponentProps } from 'react';

import { useAppSelector } from '#/hooks/useAppStore';
import { inLanguage } from '#/utils/pageUrl';
import { WebPage } from './WebPage';

interface Page extends Pick<ComponentProps<typeof WebPage>, 'tx' | 'title' | 'ground' | 'tone'> {
  address: string;
  /** Adds no language to the address. */
  plain?: boolean;
}

/** Returns a screen that shows one web page of the operator, in the user's language. */
export function contentPage({ address, plain, ...head }: Page) {
  return function ContentPage() {
    const locale = useAppSelector((state) => state.root.locale);
    return <WebPage {...head} address={plain ? address : inLanguage(address, locale)} />;
  };
}
