import { StyleSheet, View } from 'react-native';

import { SimpleAlert, SimpleAlertStatus } from '#/components/dialogs/SimpleAlert';
import { useParams, useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import type { Result } from '#/store/createProfile';

/**
 * Shows the result of the activation. After a failure the user can start again, but not when the answer was
 * lost. The back key does nothing here, because the earlier steps are done.
 */
export function ActivationResult() {
  const router = useRouter();
  const translate = useText();
  const { success, successTitle, successMessage, errorTitle, errorMessage, isLost } =
    useParams<Result>();

  const home = () => router.open('HomeSuperApp');
  // Start at the consent again: it counted only for the first try.
  const again = () => router.openOver('SuperApp', 'EKYCLandingPage');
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
