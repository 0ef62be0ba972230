import { paymentPages } from '#/hooks/navigation';
import { hasEntries } from '#/hooks/useForm';
import { translate } from '#/i18n/i18n';
import { isUnderWay } from '#/store/createProfile';
import { getStore } from '#/store/store';
import { ask } from '#/utils/dialog';
import { NavigationService, type Params } from '#/utils/navigationService';

/** What the user would lose if these screens closed. */
function lossOf(screens: string[]) {
  if (screens.some((name) => name in paymentPages)) return 'LeavePayment';
  if (!screens.includes('ScanBarcodeIntro')) {
    return screens.some(hasEntries) ? 'LeaveForm' : undefined;
  }
  const record = getStore()!.getState().ekycActivation.data ?? {};
  return Object.keys(record).length && !isUnderWay(record) ? 'LeaveActivation' : undefined;
}

/**
 * A link, a push message or an icon that floats over all screens may close what is open now, and the user may have
 * touched it by accident. So they are asked first when it would cost them something. Resolves to true when this route
 * may open.
 */
export async function mayOpen(name: RouteName, params?: Params) {
  const loss = lossOf(NavigationService.held()?.closedBy(name, params) ?? []);
  if (!loss) return true;
  const buttons: [string, string] = [translate('Continue'), translate('Back')];
  const text = translate(loss);
  const title = translate('Warning');
  return (await ask({ kind: 'warning', title, text, buttons, about: 'app' })) === 0;
}

/** Opens the screen of a link, a push message or a floating icon. */
export async function openFromOutside(name: RouteName, params?: Params) {
  if (!(await mayOpen(name, params))) return;
  // If the sign-in stayed below, the next page that needs one would lead back to it and close itself.
  const navigator = NavigationService.held();
  if (navigator?.isOpen('SuperAppLoginScreen')) navigator.leave('auth');
  NavigationService.navigate(name, params);
}
