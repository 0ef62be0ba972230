import { AppConfig } from '#/config/appConfig';
import { queryOfReturn } from './returnAddress';

/**
 * The result of an identity check, 1 or 2, read from the address of a page. Any page could have such an
 * address, so only pages of the onboarding site count, and the return address that was given to the check.
 */
export function onboardingResult(address: string, title: string | undefined, returnUrl: string) {
  const { siteUrl, placeholderTitle } = AppConfig.ekyc;
  // A web build can name the site by its path alone.
  const site = new URL(siteUrl, returnUrl).href.replace(/\/$/, '');
  const isSite = address.startsWith(site) && /^([/?#]|$)/.test(address.slice(site.length));
  // The site first shows an empty frame with this title; the real page follows a moment later.
  if (!(isSite || queryOfReturn(address, returnUrl)) || title === placeholderTitle)
    return undefined;
  if (address.includes('result=1')) return 1;
  return address.includes('result=2') ? 2 : undefined;
}
