import { type ReactNode, useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { useAnnounced } from '#/hooks/useAnnounced';
import { Logo } from '#/images/Brand';
import type { PushPayload } from '#/platform/push';
import { listenToPush, openPush } from '../openPush';
import { DropIn } from './DropIn';

/**
 * Shows the push messages that arrive while the app is in front, one after the other. When there is none,
 * its children show in their place.
 */
export function PushBanner({ children }: { children: ReactNode }) {
  const [messages, setMessages] = useState<PushPayload[]>([]);
  const [at, setAt] = useState(0);
  useEffect(() => listenToPush((message) => setMessages((known) => [...known, message])), []);
  const message = messages[at];
  // A message may have only one of them.
  useAnnounced(message && [message.title, message.body].filter(Boolean).join('. '));
  if (!message) return children;

  const { title, body } = message;
  const next = () => setAt(at + 1);
  return (
    <DropIn
      key={at}
      duration={6000}
      onPress={() => openPush(message)}
      clicked={next}
      isClosed={next}
      style={styles.banner}
    >
      <View style={styles.app}>
        <View style={styles.icon}>
          <Logo size={14} />
        </View>
        <Text preset="small">Kestrel App</Text>
        <Text preset="small" color={colors.inkFaint}>
          Now
        </Text>
      </View>
      <Text preset="strong" numberOfLines={1}>
        {title}
      </Text>
      <Text numberOfLines={2}>{body}</Text>
    </DropIn>
  );
}

const styles = StyleSheet.create({
  banner: { backgroundColor: colors.surface },
  app: { flexDirection: 'row', alignItems: 'center', gap: space.s, paddingBottom: space.xs },
  icon: {
    width: 20,
    height: 20,
    borderRadius: radius.s - 3,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.navy,
  },
});
