/*
 * Draws one inbox message as a pressable row with a disc, the title, the date and one line of the
 * body. It keeps no state of its own: the props say whether it is ticked or new, and presses go
 * back through the callbacks. An undefined `ticked` makes the row a button with the title's first
 * letter in the disc, while true or false makes it a checkbox with a square box.
 */
import { StyleSheet, View } from 'react-native';

import type { InboxMessage } from '#/api/dashboardApi';
import { Touchable } from '#/components/Button';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { dateParser } from '#/utils/dates';

interface Props {
  message: InboxMessage['message_detail'];
  /**
   * Controls only the dot, whichever mode the row is in, so a ticked row can still show as new.
   */
  isNew: boolean;
  /** Undefined while a tap opens the message instead of ticking it. */
  ticked?: boolean;
  onPress: () => void;
  onLongPress: () => void;
}

/** A message in the inbox of a line. */
export function MessageRow({ message, isNew, ticked, onPress, onLongPress }: Props) {
  const translate = useText();
  // The default covers an undefined title: `charAt(0)` then gives an empty text, and the disc
  // stays blank instead of the row failing.
  const { title = '', message: body, created_at } = message;
  return (
    <Touchable
      role={ticked === undefined ? 'button' : 'checkbox'}
      aria-checked={ticked}
      onPress={onPress}
      onLongPress={onLongPress}
      style={[styles.row, ticked && styles.ticked]}
    >
      <View style={[styles.disc, ticked !== undefined && styles.box, ticked && styles.full]}>
        {ticked === undefined ? (
          <Text preset="strong" color={colors.accent} aria-hidden>
            {title.charAt(0).toUpperCase()}
          </Text>
        ) : (
          ticked && <Icon name="check" color={colors.onNavy} />
        )}
        {isNew && <View role="img" aria-label={translate('NewMessage')} style={styles.dot} />}
      </View>
      <View style={styles.texts}>
        <Text preset="strong" numberOfLines={1}>
          {title}
        </Text>
        <Text preset="small">{dateParser(created_at, 'DD MMM YYYY HH:mm')}</Text>
        <Text preset="small" numberOfLines={1}>
          {body}
        </Text>
      </View>
    </Touchable>
  );
}

/**
 * `disc`, `box` and `full` are applied in that order and later ones win: a box cuts the radius
 * from 20 to 8, and a tick then replaces its border and background colours.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.m,
    paddingHorizontal: space.l,
    paddingVertical: space.m,
    borderBottomWidth: 1,
    borderBottomColor: colors.line,
  },
  ticked: { backgroundColor: colors.accentSoft },
  disc: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.accentSoft,
  },
  box: {
    borderRadius: 8,
    borderWidth: 1.5,
    borderColor: colors.inkFaint,
    backgroundColor: colors.surface,
  },
  full: { borderColor: colors.accent, backgroundColor: colors.accent },
  dot: {
    position: 'absolute',
    top: 0,
    right: 0,
    width: 10,
    height: 10,
    borderRadius: 5,
    backgroundColor: colors.danger,
  },
  texts: { flex: 1, gap: 2 },
});
