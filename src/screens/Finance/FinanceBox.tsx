import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { IconButton } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { Text } from '#/components/Text';
import { colors, shadow, space } from '#/components/theme';

export interface FinanceBoxProps {
  isOpen: boolean;
  /** Called by the cross. */
  yesAction: (pressed: true) => void;
  yesActionDisabled?: boolean;
}

interface Props extends FinanceBoxProps {
  title?: string;
  titleColor?: string;
  /** The shares of the window's width and height. */
  share: readonly [width: number, height: number];
  children: ReactNode;
}

/** A box in the middle of the bank's pages, with a title and a cross. */
export function FinanceBox(props: Props) {
  const { isOpen, yesAction, yesActionDisabled, title, titleColor, share, children } = props;
  const { width, height } = useWindowDimensions();
  const close = () => yesAction(true);
  return (
    <Overlay open={isOpen} onBack={close}>
      <View
        role="dialog"
        aria-modal
        aria-label={title}
        style={[styles.box, { width: width * share[0], height: height * share[1] }]}
      >
        <View style={styles.head}>
          <Text
            preset="heading"
            role="heading"
            color={titleColor}
            numberOfLines={1}
            style={styles.title}
          >
            {title}
          </Text>
          <IconButton
            icon="close"
            label="Close"
            color={colors.inkSoft}
            size={25}
            disabled={yesActionDisabled}
            onPress={close}
          />
        </View>
        <ScrollView contentContainerStyle={styles.content}>{children}</ScrollView>
      </View>
    </Overlay>
  );
}

const styles = StyleSheet.create({
  box: { maxWidth: 480, borderRadius: 12, backgroundColor: colors.surface, ...shadow },
  head: { flexDirection: 'row', alignItems: 'center', paddingLeft: 20, paddingTop: space.s },
  title: { flex: 1 },
  content: { gap: space.m, paddingHorizontal: 20, paddingBottom: 20 },
});
