import { Linking } from 'react-native';

import { device } from '#/api/device';
import type { AppUpdate, EarlierUpdate } from '#/api/sessionApi';
import { SimpleAlert, SimpleAlertStatus } from '#/components/dialogs/SimpleAlert';
import { useText } from '#/hooks/useText';
import { isYes } from '#/utils/values';

/** The earlier version service has other field names. */
export const asUpdate = (latest?: EarlierUpdate | null): AppUpdate | undefined =>
  latest
    ? {
        android: 1,
        ios: 1,
        changeLog: latest.change_log,
        forceUpdate: latest.force_update,
        androidDownlink: latest.android_download_link,
        iosDownlink: latest.ios_download_link,
      }
    : undefined;

interface Props {
  update?: AppUpdate | null;
  open?: boolean;
  /** Called after "Later". A forced update doesn't offer this button. */
  onLater: () => void;
}

/** Tells the user about a newer version of the app, and opens the store. */
export function UpdateDialog({ update, open = !!update, onLater }: Props) {
  const translate = useText();
  const { osType } = device;
  const openStore = () => {
    const link = osType === 'ios' ? update?.iosDownlink : update?.androidDownlink;
    if (link) Linking.openURL(link).catch(() => {});
  };
  const buttons = [translate('Update'), ...(isYes(update?.forceUpdate) ? [] : ['Later'])];
  return (
    <SimpleAlert
      isOpen={open}
      status={SimpleAlertStatus.update}
      title={translate('NewVersionAvailable')}
      subTitle={update?.changeLog || translate('UpdateMessage')}
      buttonsYesNo={buttons.map((title) => ({ title }))}
      yesAction={openStore}
      noAction={onLater}
    />
  );
}
