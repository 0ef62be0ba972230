import { useAppDispatch, useAppSelector } from '#/hooks/store';
import { useText } from '#/hooks/useText';
import { unsetError, unsetSuccess, unsetWarning } from '#/store/actions';
import { SimpleAlert, SimpleAlertStatus } from './SimpleAlert';

interface Props {
  /** What follows the OK of a success that this screen asked for. */
  onSuccess?: () => void;
}

/**
 * The pending error, success and warning of the store. Only the screen in focus draws them, since
 * many screens stay mounted under it.
 */
export function StoreAlerts({ onSuccess }: Props) {
  const { error, success, warning } = useAppSelector((state) => state.alert);
  const dispatch = useAppDispatch();
  const translate = useText();
  const back = [{ title: translate('Back') }];

  return (
    <>
      <SimpleAlert
        isOpen={error.status}
        status={SimpleAlertStatus.error}
        title={translate('Error')}
        subTitle={error.message}
        buttonsYesNo={back}
        yesAction={() => dispatch(unsetError())}
        onClosed={() => dispatch(unsetError(true))}
      />
      <SimpleAlert
        isOpen={success.status}
        status={SimpleAlertStatus.success}
        title={translate('Success')}
        subTitle={success.message}
        buttonsYesNo={[{ title: translate('OK') }]}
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
        onClosed={() => dispatch(unsetWarning(true))}
      />
    </>
  );
}
