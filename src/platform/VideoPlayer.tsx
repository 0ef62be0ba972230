import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect, useEffectEvent, useState } from 'react';
import { StyleSheet } from 'react-native';

import { appState, watchAppState } from './appState';

interface Props {
  address: string;
  playing: boolean;
  /** The current position, in seconds. */
  onProgress?: (seconds: number) => void;
  onEnd?: () => void;
  /** "loading" also means that the video has stopped to load more. */
  onState?: (state: 'loading' | 'ready' | 'failed') => void;
}

/** A video that the screen around it starts and pauses. It also pauses while the app is in the background. */
export function VideoPlayer({ address, playing, onProgress, onEnd, onState }: Props) {
  const player = useVideoPlayer(address);
  const [away, setAway] = useState(appState() === 'background');
  const plays = playing && !away;

  // A phone pauses the video by itself, but does not start it again.
  useEffect(() => watchAppState((state) => setAway(state === 'background')), []);

  const report = useEffectEvent(() => onProgress?.(player.currentTime));

  // An effect, because a browser plays nothing before the view is there.
  useEffect(() => {
    if (!plays) return player.pause();
    player.play();
    // A timer, because in a browser the player's own reports go on after it has closed.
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
