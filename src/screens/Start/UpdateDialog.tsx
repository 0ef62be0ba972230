import { Linking } from 'react-native';

import type { AppUpdate } from '#/api/sessionApi';
import { SimpleAlert, SimpleAlertStatus } from '#/components/dialogs/SimpleAlert';
import { useDevice } from '#/hooks/useDevice';
import { useText } from '#/hooks/useText';
import { isYes } from '#/utils/values';

interface Props {
  update?: AppUpdate | null;
  open?: boolean;
  /** Follows "Later", which a forced update does not offer. */
  onLater: () => void;
}

/** Leads to the store for a newer version of the app. */
export function UpdateDialog({ update, open = !!update, onLater }: Props) {
  const translate = useText();
  const { osType } = useDevice();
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
