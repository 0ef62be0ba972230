import { StyleSheet, View } from 'react-native';

import { Button } from '#/components/Button';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useSocialSignIn } from '#/hooks/useSocialSignIn';

/** The buttons that sign in with Google or, on iOS, with Apple. */
export function SocialButtons() {
  const { google, apple } = useSocialSignIn();
  if (!google && !apple) return null;
  return (
    <>
      <View style={styles.divider}>
        <View style={styles.rule} />
        <Text preset="label">OR</Text>
        <View style={styles.rule} />
      </View>
      <View style={styles.buttons}>
        {google && (
          <Button preset="secondary" text="Google" onPress={google} style={styles.button} />
        )}
        {apple && <Button preset="secondary" text="Apple" onPress={apple} style={styles.button} />}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  divider: { flexDirection: 'row', alignItems: 'center', gap: space.m },
  rule: { flex: 1, height: 1, backgroundColor: colors.line },
  buttons: { flexDirection: 'row', gap: space.m },
  button: { flex: 1 },
});
