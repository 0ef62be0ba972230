import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { unsetError, unsetSuccess, unsetWarning } from '#/store/actions';
import { SimpleAlert, type SimpleAlertProps, SimpleAlertStatus } from './SimpleAlert';

export interface StoreAlertsProps {
  /** What follows the OK of a success that this screen asked for. */
  onSuccess?: () => void;
  /** What closes a success. */
  successButton?: TextKey;
  /** An error offers to try again, and this is what follows. */
  onRetry?: () => void;
  /** Where a screen offers more than the way back. */
  error?: SimpleAlertProps;
  warning?: SimpleAlertProps;
}

/**
 * The pending error, success and warning of the store. Only the screen in focus draws them, since
 * many screens stay mounted under it.
 */
export function StoreAlerts(props: StoreAlertsProps) {
  const { onSuccess, successButton = 'OK', onRetry } = props;
  const { error, success, warning } = useAppSelector((state) => state.alert);
  const dispatch = useAppDispatch();
  const translate = useText();

  // The text of a dialog stays until it has closed.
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
        title={translate('Success')}
        subTitle={success.message}
        buttonsYesNo={[{ title: translate(successButton) }]}
        yesAction={() => {
          dispatch(unsetSuccess());
          onSuccess?.();
        }}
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
