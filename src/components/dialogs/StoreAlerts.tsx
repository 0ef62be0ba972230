import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useIsAsking } from '#/hooks/useStoreBusy';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { unsetError, unsetSuccess, unsetWarning } from '#/store/actions';
import { SimpleAlert, type SimpleAlertProps, SimpleAlertStatus } from './SimpleAlert';

export interface StoreAlertsProps {
  /** The title of a success, and the caption of its button. */
  successTitle?: TextKey;
  successButton?: TextKey;
  /** Adds the button "Retry" to an error, and is called by it. */
  onRetry?: () => void;
  /** Change the standard dialogs, for example to offer more than "Back". */
  error?: SimpleAlertProps;
  warning?: SimpleAlertProps;
}

/**
 * Shows the error, success or warning that the store holds. Only the screen in front draws these dialogs, since
 * many screens stay mounted below it.
 */
export function StoreAlerts(props: StoreAlertsProps) {
  const { successTitle = 'Success', successButton = 'OK' } = props;
  const { error, success, warning } = useAppSelector((state) => state.alert);
  // The error may be about what another screen has asked for.
  const isOwn = useIsAsking();
  const onRetry = isOwn ? props.onRetry : undefined;
  const dispatch = useAppDispatch();
  const translate = useText();

  // The message stays in the store until its dialog has closed.
  if (![error, success, warning].some(({ status, message }) => status || message)) return null;

  const back = [{ title: translate('Back') }];
  return (
    <>
      <SimpleAlert
        isOpen={error.status}
        status={SimpleAlertStatus.error}
        title={translate('Error')}
        subTitle={error.message}
        buttonsYesNo={onRetry ? [{ title: translate('Retry') }, ...back] : back}
        yesAction={() => {
          dispatch(unsetError());
          onRetry?.();
        }}
        noAction={() => dispatch(unsetError())}
        {...props.error}
        onClosed={() => dispatch(unsetError(true))}
      />
      <SimpleAlert
        isOpen={success.status}
        status={SimpleAlertStatus.success}
        title={translate(successTitle)}
        subTitle={success.message}
        buttonsYesNo={[{ title: translate(successButton) }]}
        yesAction={() => dispatch(unsetSuccess())}
        onClosed={() => dispatch(unsetSuccess(true))}
      />
      <SimpleAlert
        isOpen={warning.status}
        status={SimpleAlertStatus.warning}
        title={translate('Warning')}
        subTitle={warning.message}
        buttonsYesNo={back}
        yesAction={() => dispatch(unsetWarning())}
        {...props.warning}
        onClosed={() => dispatch(unsetWarning(true))}
      />
    </>
  );
}
