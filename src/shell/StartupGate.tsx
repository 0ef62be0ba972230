import { useEffect, useRef, useState } from 'react';
import { BackHandler, Platform, StyleSheet } from 'react-native';

import { type AppUpdate, type MaintenanceRecord, sessionApi } from '#/api/sessionApi';
import { SimpleAlert, SimpleAlertStatus } from '#/components/dialogs/SimpleAlert';
import { Picture } from '#/components/pictures/Picture';
import { AppConstants } from '#/config/appConstants';
import { useAppDispatch } from '#/hooks/useAppStore';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { isLocale } from '#/i18n/i18n';
import { watchAppState } from '#/platform/appState';
import { appVersion, osType } from '#/platform/device';
import { PulsingLogo } from '#/screens/Start/PulsingLogo';
import { UpdateDialog } from '#/screens/Start/UpdateDialog';
import { root } from '#/store/actions';
import { changeLanguage } from '#/store/language';
import { restoreSession } from '#/store/restoreSession';
import { storage } from '#/store/storage';
import { briefly } from '#/utils/briefly';
import { hasCode, isYes } from '#/utils/values';

const wait = (milliseconds: number) =>
  new Promise<undefined>((resolve) => setTimeout(resolve, milliseconds));

/** Returns the answer, or undefined when the request fails or takes too long. */
const answerTo = <Answer,>(question: Promise<Answer>) =>
  Promise.race([question, wait(8000)]).catch(() => undefined);

/** The first screen of every start. It restores the saved session and asks whether the app may open. */
export function StartupGate({ onLoaded }: { onLoaded: () => void }) {
  const dispatch = useAppDispatch();
  const translate = useText();
  const [maintenance, setMaintenance] = useState<MaintenanceRecord>();
  const [update, setUpdate] = useState<AppUpdate>();
  const begun = useRef(false);

  /**
   * Opens the app, unless a service reports a maintenance or an update. Without an answer the app opens,
   * but a maintenance notice that already shows stays.
   */
  const [check, checking] = useTask(async () => {
    const notice = await answerTo(sessionApi.Maintenance());
    if (!notice && maintenance) return;
    if (hasCode(notice?.message, 9062)) {
      dispatch(root.MaintenceInfo(notice?.data ?? null));
      return setMaintenance(notice?.data ?? { message: '', image: '' });
    }
    setMaintenance(undefined);

    const version = hasCode(notice?.message, 9063)
      ? await answerTo(sessionApi.checkVersion({ version: appVersion }))
      : undefined;
    if (hasCode(version?.messages, 8339) && isYes(version?.data?.[osType]))
      setUpdate(version?.data);
    else onLoaded();
  });

  useEffect(() => {
    if (begun.current) return;
    begun.current = true;

    const applyLanguage = async () => {
      const language = await storage.read(AppConstants.language);
      // If the texts take too long, the app starts without them. The language changes as soon as they are
      // loaded.
      if (language && isLocale(language)) {
        await briefly(changeLanguage(language).catch(() => {}));
      }
    };

    const start = async () => {
      void storage.remove('@search_Key');
      await Promise.all([wait(1800), applyLanguage()]);
      await restoreSession(dispatch);
      await check();
    };
    void start();
  }, [dispatch, check]);

  // The maintenance may be over when the user comes back to the app.
  useEffect(() => {
    if (maintenance) return watchAppState((state) => state === 'active' && void check());
  }, [maintenance, check]);

  return (
    <>
      <PulsingLogo />
      <SimpleAlert
        isOpen={!!maintenance && !checking}
        status={SimpleAlertStatus.picture}
        image={
          <Picture
            source={maintenance?.image}
            fit="contain"
            otherwise="settings"
            style={styles.picture}
          />
        }
        subTitle={maintenance?.message || 'Pardon the interruption'}
        buttonsYesNo={[{ title: translate('OK') }]}
        yesAction={() => (Platform.OS === 'android' ? BackHandler.exitApp() : void check())}
      />
      <UpdateDialog update={update} onLater={onLoaded} />
    </>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: 100 } });
