/*
 * Draws a dialog with a row for each bill, or a note when the list is empty. It keeps no state:
 * the parent opens it with `isOpen`, gets the pressed bill through `onPressDownload`, and has to
 * set `isOpen` to false itself in `buttonCancelAction`. A download alone leaves it open.
 */
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import type { BillStatement } from '#/api/billingApi';
import { Button, Touchable } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { dateParser } from '#/utils/dates';

interface Props {
  isOpen: boolean;
  headerTitle: string;
  data: BillStatement[];
  onPressDownload: (statement: BillStatement) => void;
  buttonCancelAction: (pressed: true) => void;
}

/** A dialog that lists bills to download. Only its own button closes it. */
export function PopUpListAlert(props: Props) {
  const { isOpen, headerTitle, data, onPressDownload, buttonCancelAction } = props;
  const translate = useText();
  const { width, height } = useWindowDimensions();
  // At most 80% of the window, and no more than 335 by 442. A window 390 wide gives 312; one 500
  // wide would give 400, so 335 applies.
  const size = { width: Math.min(width * 0.8, 335), maxHeight: Math.min(height * 0.8, 442) };
  return (
    <Overlay open={isOpen}>
      <View role="dialog" aria-label={headerTitle} style={[styles.box, size]}>
        <Text preset="heading" center>
          {headerTitle}
        </Text>
        <ScrollView style={styles.list}>
          {data.map((statement, at) => {
            // Serves as the text and as part of the button's label, so that the label tells which
            // bill is downloaded.
            const date = dateParser(statement.invdate, 'DD MMMM YYYY');
            return (
              <View key={at} style={styles.row}>
                {at > 0 && <View style={styles.line} />}
                <Text style={styles.date}>{date}</Text>
                <Touchable
                  label={`${translate('Download')} ${date}`}
                  onPress={() => onPressDownload(statement)}
                  style={styles.download}
                >
                  <Text tx="Download" preset="label" color={colors.accent} />
                  <Icon name="download" size={18} color={colors.accent} />
                </Touchable>
              </View>
            );
          })}
          {data.length === 0 && (
            <Text center color={colors.inkSoft} style={styles.nothing}>
              NOTHING HERE
            </Text>
          )}
        </ScrollView>
        <Button small tx="Cancel" style={styles.cancel} onPress={() => buttonCancelAction(true)} />
      </View>
    </Overlay>
  );
}

/**
 * `list` must not grow, or the scroll view could take more height than a short list needs. `line`
 * is positioned absolutely, so it divides two rows without taking space in the flex row; 8.5% on
 * the left and a width of 83% leave 8.5% on the right.
 */
const styles = StyleSheet.create({
  box: { padding: space.l, gap: space.m, borderRadius: 13, backgroundColor: colors.surface },
  list: { flexGrow: 0 },
  row: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  line: {
    position: 'absolute',
    top: 0,
    left: '8.5%',
    width: '83%',
    height: 1,
    backgroundColor: colors.line,
  },
  date: { flex: 1 },
  download: { flexDirection: 'row', alignItems: 'center', gap: space.xs },
  nothing: { paddingVertical: space.xl },
  cancel: { alignSelf: 'center', borderRadius: radius.pill, backgroundColor: colors.navy },
});
