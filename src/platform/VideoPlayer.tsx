import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { appState, watchAppState } from './appState';

interface Props {
  address: string;
  playing: boolean;
  /** The place reached, in seconds. */
  onProgress?: (seconds: number) => void;
  onEnd?: () => void;
  /** Loading also means that the video has run dry and waits for more. */
  onState?: (state: 'loading' | 'ready' | 'failed') => void;
}

/** A video that the screen around it starts and holds. It waits while the app is not in front. */
export function VideoPlayer({ address, playing, onProgress, onEnd, onState }: Props) {
  const player = useVideoPlayer(address);
  const [away, setAway] = useState(appState() === 'background');
  const plays = playing && !away;

  // A phone stops it by itself, but does not start it again.
  useEffect(() => watchAppState((state) => setAway(state === 'background')), []);

  const report = useEffectEvent(() => onProgress?.(player.currentTime));

  // In a browser nothing plays before its view is there.
  useEffect(() => {
    if (!plays) return player.pause();
    player.play();
    // The player's own reports go on in a browser after it has gone.
    const timer = setInterval(() => report(), 250);
    return () => clearInterval(timer);
  }, [player, plays]);

  useEventListener(player, 'playToEnd', () => onEnd?.());
  useEventListener(player, 'statusChange', ({ status }) => {
    if (status === 'error') onState?.('failed');
    else onState?.(status === 'readyToPlay' ? 'ready' : 'loading');
  });

  return (
    <VideoView player={player} nativeControls={false} contentFit="contain" style={styles.video} />
  );
}

const styles = StyleSheet.create({ video: { width: '100%', height: '100%' } });
