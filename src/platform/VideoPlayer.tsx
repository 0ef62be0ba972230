import { useEventListener } from 'expo';
import { useVideoPlayer, VideoView } from 'expo-video';
import { useEffect } from 'react';
import { StyleSheet } from 'react-native';

interface Props {
  address: string;
  playing: boolean;
  /** The place reached, in seconds. */
  onProgress?: (seconds: number) => void;
  onEnd?: () => void;
  /** Loading also means that the video has run dry and waits for more. */
  onState?: (state: 'loading' | 'ready' | 'failed') => void;
}

/** A video that the screen around it starts and holds. */
export function VideoPlayer({ address, playing, onProgress, onEnd, onState }: Props) {
  const player = useVideoPlayer(address, (made) => {
    made.timeUpdateEventInterval = 0.25;
  });

  // In a browser nothing plays before its view is there.
  useEffect(() => {
    if (playing) player.play();
    else player.pause();
  }, [player, playing]);

  useEventListener(player, 'timeUpdate', ({ currentTime }) => onProgress?.(currentTime));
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
