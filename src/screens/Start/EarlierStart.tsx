/*
 * Shows the pulsing logo while it dispatches the load of the session, and lays the update dialog
 * and the alerts for errors and warnings over it. The load starts on mount and again whenever
 * `skipVersion` changes. "Later" and "Retry" both start it once more with `skipVersion` set to
 * true, whatever the route's parameter says.
 */
import { useEffect, useState } from 'react';
import { BackHandler, Platform } from 'react-native';

import { type EarlierUpdate, sessionApi } from '#/api/sessionApi';
import { StoreAlerts } from '#/components/dialogs/StoreAlerts';
import { useParams } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useBackKey } from '#/hooks/useBackKey';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useText } from '#/hooks/useText';
import { authenticatorLoad, loginReset, root, unsetError } from '#/store/actions';
import { storage } from '#/store/storage';
import { hasCode } from '#/utils/values';
import { PulsingLogo } from './PulsingLogo';
import { asUpdate, UpdateDialog } from './UpdateDialog';

/** Tells the server that the app is in use. */
async function openAppSession() {
  const session_id = await storage.read('createSession');
  if (session_id) return sessionApi.updateSession({ session_id });
  const { code, data } = await sessionApi.newcreateSession();
  // The id is stored only after code 19079 with data. After any other answer nothing is stored, so
  // the next start asks for a new session again.
  if (hasCode(code, 19079) && data) await storage.write('createSession', data.session_id);
}

/** A warning whose button closes the app. Only Android lets an app close itself. */
export const closingWarning = (title: string) => ({
  buttonsYesNo: Platform.OS === 'android' ? [{ title }] : [],
  yesAction: () => BackHandler.exitApp(),
});

/** The start screen of the first generation. Waits until the session is restored, or shows why that failed. */
export function EarlierStart() {
  const dispatch = useAppDispatch();
  const translate = useText();
  const { skipVersion = false } = useParams<{ skipVersion: boolean }>();
  const update = useAppSelector((state) => state.authenticator.appVersion) as EarlierUpdate | null;
  // Holds the postponed update object itself. The dialog compares by identity, so a different
  // object in the store opens it again.
  const [postponed, setPostponed] = useState<EarlierUpdate | null>(null);

  useBackKey(() => BackHandler.exitApp());
  useEffect(() => {
    // Not awaited, and its failure is swallowed, so the load below neither waits for this request
    // nor stops with it.
    openAppSession().catch(() => {});
    dispatch(root.updateFullyLoadedApp(false));
    dispatch(authenticatorLoad({ skipVersion }));
  }, [dispatch, skipVersion]);

  useOnFocus(() => {
    dispatch(root.updateIsFloatingEventIconShowGlobal(false));
    dispatch(root.updateIsLiveChatShowGlobal(false));
  });

  const restart = () => dispatch(authenticatorLoad({ skipVersion: true }));

  return (
    <>
      <PulsingLogo />
      <UpdateDialog
        update={asUpdate(update)}
        open={!!update && update !== postponed}
        onLater={() => {
          setPostponed(update);
          restart();
        }}
      />
      <StoreAlerts
        error={{
          buttonsYesNo: [{ title: translate('Retry') }, { title: translate('LogOut') }],
          yesAction: () => {
            // Cleared before the new load is dispatched, so that this can't remove an error of the
            // new attempt.
            dispatch(unsetError());
            restart();
          },
          noAction: () => {
            dispatch(unsetError());
            setTimeout(() => dispatch(loginReset()), 1000);
          },
        }}
        warning={closingWarning(translate('OK'))}
      />
    </>
  );
}
