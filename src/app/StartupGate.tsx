import { useEffect, useRef, useState } from 'react';
import { BackHandler, Platform, StyleSheet } from 'react-native';

import { type AppUpdate, type MaintenanceNotice, sessionApi } from '#/api/sessionApi';
import { Picture } from '#/components/pictures/Picture';
import { SimpleAlert, SimpleAlertStatus } from '#/components/dialogs/SimpleAlert';
import { AppConstants } from '#/config/appConstants';
import { useAppDispatch } from '#/hooks/store';
import { useText } from '#/hooks/useText';
import { appVersion, osType } from '#/platform/device';
import { root } from '#/store/actions';
import { changeLanguage } from '#/store/language';
import { restoreSession } from '#/store/restoreSession';
import { storage } from '#/store/storage';
import { briefly } from '#/utils/briefly';
import { hasCode } from '#/utils/values';
import { PulsingLogo } from '#/screens/Start/PulsingLogo';
import { UpdateDialog } from '#/screens/Start/UpdateDialog';

const patience = 8000;
const wait = (milliseconds: number) =>
  new Promise<true>((resolve) => setTimeout(resolve, milliseconds, true));

/** The first screen of every start: it restores what is stored and asks whether the app may open. */
export function StartupGate({ onLoaded }: { onLoaded: () => void }) {
  const dispatch = useAppDispatch();
  const translate = useText();
  const [maintenance, setMaintenance] = useState<MaintenanceNotice>();
  const [update, setUpdate] = useState<AppUpdate>();
  const begun = useRef(false);

  useEffect(() => {
    if (begun.current) return;
    begun.current = true;

    const applyLanguage = async () => {
      const language = await storage.read(AppConstants.language);
      // A table that does not come must not keep the app shut; it is there when it is.
      if (language) await briefly(changeLanguage(language));
    };

    const mayOpen = async () => {
      const notice = await sessionApi.Maintenance();
      if (hasCode(notice.message, 9062)) {
        dispatch(root.MaintenceInfo(notice.data ?? null));
        setMaintenance(notice.data ?? { message: '', image: '' });
        return false;
      }
      if (!hasCode(notice.message, 9063)) return true;

      const version = await sessionApi.checkVersion({ version: appVersion });
      if (hasCode(version.messages, 8339) && version.data?.[osType] === 1) {
        setUpdate(version.data);
        return false;
      }
      return true;
    };

    const start = async () => {
      void storage.remove('@search_Key');
      await Promise.all([wait(1800), applyLanguage()]);
      await restoreSession(dispatch);
      // A check that fails, or takes too long, never keeps anybody out.
      if (await Promise.race([mayOpen(), wait(patience)]).catch(() => true)) onLoaded();
    };
    void start();
  }, [dispatch, onLoaded]);

  return (
    <>
      <PulsingLogo />
      <SimpleAlert
        isOpen={!!maintenance}
        status={SimpleAlertStatus.picture}
        image={
          <Picture
            source={maintenance?.image}
            fit="contain"
            otherwise="settings"
            style={styles.picture}
          />
        }
        subTitle={maintenance?.message}
        buttonsYesNo={[{ title: translate('OK') }]}
        yesAction={() => Platform.OS === 'android' && BackHandler.exitApp()}
      />
      <UpdateDialog update={update} onLater={onLoaded} />
    </>
  );
}

const styles = StyleSheet.create({ picture: { width: '100%', height: 100 } });
