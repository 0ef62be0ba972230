import { StyleSheet, View } from 'react-native';

import { IconButton } from '#/components/Button';
import { TextField } from '#/components/fields/TextField';
import { Spinner } from '#/components/lists/Spinner';
import { Text } from '#/components/Text';
import { radius, space, touch, usePalette } from '#/components/theme';
import { dateParser } from '#/utils/dates';

interface BubbleProps {
  text: string;
  /** When it was written. */
  at: string;
  /** True for the user's own messages, which are on the right. */
  own: boolean;
}

/** A message of a conversation. */
export function Bubble({ text, at, own }: BubbleProps) {
  return (
    <View style={[styles.bubble, own && styles.own]}>
      <Text>{text}</Text>
      <Text preset="tiny" style={styles.time}>
        {dateParser(at, 'h:mm A')}
      </Text>
    </View>
  );
}

interface FieldProps {
  placeholder: string;
  value: string;
  onChangeText: (text: string) => void;
  sending: boolean;
  onSend: () => void;
}

/** The field for the next message. The text stays until the message has been sent. */
export function MessageField({ sending, onSend, ...field }: FieldProps) {
  const { accent } = usePalette();
  return (
    <TextField
      {...field}
      editable={!sending}
      multiline
      right={
        sending ? (
          <Spinner style={styles.sending} />
        ) : (
          <IconButton
            icon="send"
            label="Send"
            color={accent}
            disabled={!field.value.trim()}
            onPress={onSend}
          />
        )
      }
    />
  );
}

const styles = StyleSheet.create({
  bubble: {
    alignSelf: 'flex-start',
    maxWidth: '82%',
    paddingHorizontal: space.m,
    paddingVertical: space.s,
    gap: 2,
    borderRadius: radius.l,
    borderBottomLeftRadius: space.xs,
    backgroundColor: '#EBEBEB',
  },
  own: {
    alignSelf: 'flex-end',
    borderBottomLeftRadius: radius.l,
    borderBottomRightRadius: space.xs,
    backgroundColor: '#DAE1FF',
  },
  time: { alignSelf: 'flex-end' },
  sending: { width: touch, height: touch },
});
