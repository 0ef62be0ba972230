import { Linking } from 'react-native';

import type { AppUpdate } from '#/api/sessionApi';
import { SimpleAlert, SimpleAlertStatus } from '#/components/dialogs/SimpleAlert';
import { useDevice } from '#/hooks/useDevice';
import { useText } from '#/hooks/useText';
import { isYes } from '#/utils/values';

interface Props {
  update?: AppUpdate | null;
  open?: boolean;
  /** Called after "Later". A forced update doesn't offer this button. */
  onLater: () => void;
}

/** Tells the user about a newer version of the app, and opens the store. */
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
