import { sessionApi } from '#/api/sessionApi';
import { AppConstants } from '#/config/appConstants';
import { NavigationService } from '#/utils/navigationService';

const pageOf = (route: string) => String(AppConstants.screenIndexes[route] ?? 0);

let previous: string | undefined;

/** Reports each change of screen to the back end, for its usage statistics. */
export function trackPage() {
  const current = NavigationService.getCurrentRoute()?.routeName;
  if (!current || current === previous) return;
  if (previous) {
    const pages = { current: pageOf(current), previous: pageOf(previous) };
    // Draw the new screen first.
    requestIdleCallback(() => void sessionApi.sendPageTrack(pages).catch(() => {}));
  }
  previous = current;
}
