import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import { Logo } from '#/images/Brand';
import type { PushMessage } from '#/platform/push';
import { listenToPush, openPush } from '../push';
import { DropIn } from './DropIn';

/** Shows the push message that comes in while the app is in front. */
export function PushBanner() {
  const [message, show] = useState<PushMessage & { at: number }>();
  useEffect(() => listenToPush((next) => show({ ...next, at: Date.now() })), []);
  if (!message) return null;

  const { title, body, at } = message;
  const close = () => show(undefined);
  return (
    <DropIn
      key={at}
      label={[title, body].filter(Boolean).join('. ')}
      duration={6000}
      clicked={() => {
        close();
        openPush(message);
      }}
      isClosed={close}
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
