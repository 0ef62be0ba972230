import { StyleSheet, View } from 'react-native';

import { SimpleAlert, SimpleAlertStatus } from '#/components/dialogs/SimpleAlert';
import { useParams, useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';

interface Params {
  success: boolean;
  successTitle: string;
  successMessage: string;
  errorTitle: string;
  errorMessage: string;
  /** No answer has come: the SIM card may be active after all, which the person's lines will tell. */
  isLost: boolean;
}

/**
 * What became of the activation; whatever is not a success offers another try. The steps that led here are
 * done, so the dialog keeps the back key to itself.
 */
export function ActivationResult() {
  const router = useRouter();
  const translate = useText();
  const { success, successTitle, successMessage, errorTitle, errorMessage, isLost } =
    useParams<Params>();

  const home = () => router.open('HomeSuperApp');
  const again = () => {
    // The consent of the first try does not count for the next.
    router.open('SuperApp');
    router.open('EKYCLandingPage');
  };
  return (
    <View style={styles.ground}>
      {success ? (
        <SimpleAlert
          isOpen
          status={SimpleAlertStatus.ekycSuccess}
          title={successTitle || translate('Success')}
          subTitle={successMessage}
          buttonsYesNo={[{ title: translate('Done') }]}
          yesAction={home}
        />
      ) : (
        <SimpleAlert
          isOpen
          status={SimpleAlertStatus.ekycFailure}
          title={errorTitle || translate('Error')}
          subTitle={errorMessage}
          buttonsYesNo={[{ title: translate(isLost ? 'Back' : 'Retry') }]}
          yesAction={isLost ? home : again}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({ ground: { flex: 1, backgroundColor: '#8A94A0' } });
