import { StyleSheet, useWindowDimensions } from 'react-native';

import {
  SimpleAlert,
  type SimpleAlertProps,
  SimpleAlertStatus,
} from '#/components/dialogs/SimpleAlert';
import { colors } from '#/components/theme';
import { FinanceSuccess } from '#/images/FinancePictures';

const navy = { mainColor: colors.navy, buttonBackgroundColor: colors.navy };

/** The dialog of the bank's pages: the standard one with a picture for success, and other buttons. */
export function CustomModal({ status, appColors = navy, ...props }: SimpleAlertProps) {
  const { width } = useWindowDimensions();
  const isSuccess = status === SimpleAlertStatus.success;
  return (
    <SimpleAlert
      {...props}
      status={isSuccess ? SimpleAlertStatus.picture : status}
      image={<FinanceSuccess size={77.4} />}
      appColors={appColors}
      boxStyle={styles.box}
      buttonStyle={[styles.button, { minWidth: Math.min(width, 480) / 2.2 }]}
      captionStyle={styles.caption}
    />
  );
}

const styles = StyleSheet.create({
  box: { width: 327, maxWidth: '94%', minHeight: 355, justifyContent: 'center', borderRadius: 12 },
  button: { minHeight: 45, borderRadius: 8, borderWidth: 1 },
  caption: { textTransform: 'none', fontSize: 16 },
});
