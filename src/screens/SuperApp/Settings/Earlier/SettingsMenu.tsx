/*
 * Shows a list of settings in which a row either opens a route or, for the password reset, asks
 * first and then sends a request. Resetting the password and logging out share one confirmation
 * dialog and the same sign-out. The first row depends on the dealer token in the store: it opens
 * the dealer login or ends that session.
 */
import { Button } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useStoreRequest } from '#/hooks/useStoreRequest';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { resetPasswordRequest, root } from '#/store/actions';
import { endBexaSession } from '#/store/bexaSession';
import { currentUser } from '#/store/selectors';
import { ask } from '#/utils/dialog';
import { useEarlierSignOut } from './useEarlierSignOut';

/** The entry without a route sends a mail for a new password. */
const entries: [TextKey, route?: RouteName][] = [
  ['AccountSettings', 'AccountSetting'],
  ['languages', 'Language'],
  ['ChangePassword', 'ChangePassword'],
  ['ResetPassword'],
  ['ChangePIN', 'ChangePIN'],
  ['ReferralRewards', 'ReferralRewards'],
  ['SavedCards', 'SavedCards'],
  ['Preferences', 'Preference'],
  ['About', 'About'],
];

/** The account's settings as the earlier app listed them. */
export function SettingsMenu() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const send = useStoreRequest();
  const translate = useText();
  // Only null means that there is no dealer session. The first row takes both its title and its
  // action from this, so the two can't disagree.
  const isDealer = useAppSelector((state) => state.bexaMarketAuth.token) !== null;
  const email = useAppSelector((state) => currentUser(state)?.email);
  const busy = useStoreBusy();
  const [signOut, signingOut] = useEarlierSignOut();

  // The dialog answers with the place of the pressed button. Confirm stands first and gives 0,
  // hence true; Cancel gives 1, hence false. Swapping the buttons would turn the meaning round.
  const confirm = async (text: TextKey) => {
    const buttons: [string, string] = [translate('Confirm'), translate('Cancel')];
    return (await ask({ title: translate('Confirm'), text: translate(text), buttons })) === 0;
  };
  const resetPassword = async () => {
    // The address is tested first, so a user without one is not asked to confirm something that
    // can't be sent.
    if (!email || !(await confirm('ResetMessage'))) return;
    send(resetPasswordRequest({ email: email.trim() }), () => {
      // The sign-out follows 1.5 seconds later, and only if this screen is in front when the
      // callback runs.
      if (router.isInFront()) setTimeout(() => void signOut(), 1500);
    });
  };
  const leaveApp = async () => {
    if (!(await confirm('AreYouSureLogout'))) return;
    // Live chat is switched off before the sign-out, which first waits for the logout request and
    // then resets the login.
    dispatch(root.updateIsLiveChatShowGlobal(false));
    await signOut();
  };

  return (
    <Screen
      header={<Header tx="Settings" band="none" />}
      busy={busy || signingOut}
      alerts={{ successTitle: 'ResetPassword' }}
      footer={<Button tx="LogOut" preset="danger" onPress={() => void leaveApp()} />}
    >
      <Card>
        <Row
          title={translate(isDealer ? 'LogoutKestrelMarket' : 'BEXADealerLogin')}
          onPress={isDealer ? () => void endBexaSession() : () => router.open('BEXALogin')}
        />
        {entries.map(([tx, route]) => (
          <Row
            key={tx}
            title={translate(tx)}
            sign={route ? undefined : false}
            onPress={() => (route ? router.open(route) : void resetPassword())}
          />
        ))}
      </Card>
    </Screen>
  );
}
