import { AppConfig } from '#/config/appConfig';

/**
 * The result of an identity check, 1 or 2, read from the address of a page. Any page could have such an
 * address, so only pages of the onboarding site count, and the return address that was given to the check.
 */
export function onboardingResult(address: string, title: string | undefined, returnUrl: string) {
  const { siteUrl, placeholderTitle } = AppConfig.ekyc;
  const counts = [siteUrl, `${returnUrl}&`].some((start) => address.startsWith(start));
  // The site first shows an empty frame with this title; the real page follows a moment later.
  if (!counts || title === placeholderTitle) return undefined;
  if (address.includes('result=1')) return 1;
  return address.includes('result=2') ? 2 : undefined;
}
