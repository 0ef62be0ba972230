import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { IconButton } from '#/components/Button';
import { TextField } from '#/components/fields/TextField';
import { HeaderGradient4 } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { dateParser } from '#/utils/dates';

interface Bubble {
  text: string;
  at: number;
  own: boolean;
}

/** Shows how a conversation will look. Messages typed here are not sent. */
export function SampleMessage() {
  const router = useRouter();
  const [typed, setTyped] = useState('');
  const [bubbles, setBubbles] = useState<Bubble[]>(() => [
    { text: 'Hello, how can we help?', at: Date.now(), own: false },
  ]);

  const send = () => {
    if (!typed.trim()) return;
    setBubbles([...bubbles, { text: typed, at: Date.now(), own: true }]);
    setTyped('');
  };

  return (
    <Screen
      header={
        <HeaderGradient4
          back={router.back}
          right={
            <Text preset="heading" role="heading" color={colors.onNavy} style={styles.name}>
              TARVO
            </Text>
          }
        />
      }
      footer={
        <View style={styles.composer}>
          <View style={styles.field}>
            <TextField
              round
              left={<Icon name="plus" size={20} color={colors.inkSoft} />}
              placeholder="Type a message..."
              value={typed}
              onChangeText={setTyped}
              onSubmitEditing={send}
            />
          </View>
          <IconButton icon="arrowRight" color={colors.accent} label="Send" onPress={send} />
        </View>
      }
    >
      {bubbles.map(({ text, at, own }, index) => (
        <View key={index} style={[styles.bubble, own && styles.own]}>
          <Text color="#000000">{text}</Text>
          <Text preset="tiny" color="#000000">
            {dateParser(at, 'hh:mm A')}
          </Text>
        </View>
      ))}
    </Screen>
  );
}

const styles = StyleSheet.create({
  name: { paddingRight: space.s },
  composer: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  field: { flex: 1 },
  bubble: {
    maxWidth: '80%',
    alignSelf: 'flex-start',
    padding: space.m,
    borderRadius: radius.l,
    backgroundColor: '#F7F7F7',
  },
  own: { alignSelf: 'flex-end', backgroundColor: '#C9D6E6' },
});
