import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { StoreAlertsProps } from '#/components/dialogs/StoreAlerts';
import { Header } from '#/components/frames/Header';
import { AuthHeaderBar } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey, Wording } from '#/i18n/types';

interface Props extends StoreAlertsProps {
  tx?: TextKey;
  title?: string;
  back?: false | (() => void);
  /** Draws the dark bar of the sign-in and account pages. */
  dark?: boolean;
  heading?: Wording;
  /** Says what to type. `target`, the number or address that the code was sent to, follows in bold. */
  text: string;
  target?: string;
  /** What the user confirms with the code. */
  subject?: string;
  busy?: boolean;
  /** The cells for the digits, on a dark panel. */
  field: ReactNode;
  footer?: ReactNode;
  children?: ReactNode;
}

/** The frame of every screen that takes a one-time code or a PIN. */
export function CodeScreen(props: Props) {
  const { tx, title, back, dark, heading, text, target, subject, busy, field, footer, ...more } =
    props;
  const { children, ...alerts } = more;
  const translate = useText();
  const Bar = dark ? AuthHeaderBar : Header;
  return (
    <Screen
      header={<Bar tx={tx} title={title} back={back} />}
      background={colors.surface}
      {...{ busy, footer, alerts }}
    >
      <View style={styles.texts}>
        {heading && (
          <Text preset="title" center>
            {translate(heading)}
          </Text>
        )}
        {!!text && (
          <Text color={colors.inkSoft} center>
            {text} {target && <Text preset="strong">{target}</Text>}
          </Text>
        )}
      </View>
      <View style={styles.panel}>
        {!!subject && (
          <Text preset="heading" color={colors.onNavy} center>
            {subject}
          </Text>
        )}
        {field}
      </View>
      {children}
    </Screen>
  );
}

const styles = StyleSheet.create({
  texts: { gap: space.s, paddingVertical: space.l },
  panel: {
    gap: space.l,
    paddingVertical: space.xl,
    borderRadius: radius.l,
    backgroundColor: colors.navy,
  },
});
