import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { LoadFailed } from '#/components/lists/LoadFailed';
import { Spinner } from '#/components/lists/Spinner';
import { colors, radius, space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { VideoPlayer } from '#/platform/VideoPlayer';
import { Picture } from './Picture';

interface Props {
  address: string;
  /** The picture that shows until the video plays. */
  still?: string | null;
  playing: boolean;
  onProgress: (seconds: number) => void;
  onEnd: () => void;
}

/** A video without controls. Shows a spinner while it loads, and offers to try again when it can't be played. */
export function Video({ address, still, playing, onProgress, onEnd }: Props) {
  const translate = useText();
  const [state, setState] = useState<'loading' | 'ready' | 'failed'>('loading');
  const [begun, setBegun] = useState(false);

  if (state === 'failed') {
    return <LoadFailed text={translate('VideoFailed')} onRetry={() => setState('loading')} />;
  }
  return (
    <View style={styles.place}>
      <VideoPlayer
        address={address}
        playing={playing}
        onState={setState}
        onEnd={onEnd}
        onProgress={(seconds) => {
          if (seconds > 0) setBegun(true);
          onProgress(seconds);
        }}
      />
      {!begun && still && <Picture source={still} fit="contain" style={StyleSheet.absoluteFill} />}
      {state === 'loading' && (
        <View style={[StyleSheet.absoluteFill, styles.waiting]}>
          <View style={styles.disc}>
            <Spinner size="large" color={colors.onNavy} />
          </View>
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  place: { flex: 1 },
  waiting: { alignItems: 'center', justifyContent: 'center' },
  disc: { padding: space.s, borderRadius: radius.pill, backgroundColor: 'rgba(10, 16, 24, 0.55)' },
});
