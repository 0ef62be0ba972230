import { AppConfig } from '#/config/appConfig';

/**
 * How an identity check ended, as the address of a page tells it: 1 or 2. Any page can write so into its
 * address; only those of the onboarding site count, and the way back that the check was given.
 */
export function onboardingResult(address: string, title: string | undefined, returnUrl: string) {
  const { siteUrl, placeholderTitle } = AppConfig.ekyc;
  const counts = [siteUrl, `${returnUrl}&`].some((start) => address.startsWith(start));
  // The site shows its frame first, and what belongs into it a moment later.
  if (!counts || title === placeholderTitle) return undefined;
  if (address.includes('result=1')) return 1;
  return address.includes('result=2') ? 2 : undefined;
}
