import { type ReactNode, useRef, useState } from 'react';
import { ActivityIndicator, type RefreshControlProps, StyleSheet, View } from 'react-native';

import { colors } from '#/components/theme';
import { useText } from '#/hooks/useText';

const enough = 70;

type Point = Pick<MouseEvent, 'clientX' | 'clientY'>;

/**
 * A scroll area in a browser can't be pulled to refresh. This component wraps the area, follows a finger or a
 * mouse that drags the top of the list down, and shows the same spinner as a phone.
 */
export function PullToRefresh({
  refreshing,
  onRefresh,
  style,
  children,
}: RefreshControlProps & { children?: ReactNode }) {
  const translate = useText();
  const [pull, setPull] = useState(0);
  const start = useRef<{ x: number; y: number } | null>(null);

  const begin = (frame: Element, { clientX: x, clientY: y }: Point) => {
    start.current = frame.firstElementChild?.scrollTop === 0 ? { x, y } : null;
  };
  const move = ({ clientX, clientY }: Point) => {
    if (!start.current || refreshing) return;
    const down = clientY - start.current.y;
    const aside = Math.abs(clientX - start.current.x);
    if (aside > down && pull === 0) start.current = null;
    else {
      // A mouse also selects the texts that it passes, and the next pull would drag those.
      if (down > 0) getSelection()?.removeAllRanges();
      setPull(Math.min(Math.max(down / 2, 0), enough + 20));
    }
  };
  const end = () => {
    if (pull >= enough) onRefresh?.();
    start.current = null;
    setPull(0);
  };

  const height = refreshing ? 56 : pull;
  return (
    <div
      style={{ ...StyleSheet.flatten(style), ...frame } as React.CSSProperties}
      onTouchStart={(event) => begin(event.currentTarget, event.touches[0]!)}
      onTouchMove={(event) => move(event.touches[0]!)}
      onTouchEnd={end}
      onTouchCancel={end}
      onMouseDown={(event) => begin(event.currentTarget, event)}
      onMouseMove={move}
      onMouseUp={end}
      onMouseLeave={end}
      // A browser would drag the picture below the mouse, and not tell when the mouse is released.
      onDragStart={(event) => event.preventDefault()}
    >
      {children}
      {height > 0 && (
        <View
          role="progressbar"
          aria-label={translate('Refreshing')}
          style={[styles.spinner, { transform: [{ translateY: height - 48 }] }]}
        >
          <ActivityIndicator
            aria-hidden
            color={colors.accent}
            animating={refreshing || pull >= enough}
          />
        </View>
      )}
    </div>
  );
}

const frame = {
  display: 'flex',
  flexDirection: 'column',
  position: 'relative',
  overflow: 'hidden',
  minHeight: 0,
  // Turns off the browser's own pull to refresh.
  overscrollBehavior: 'contain',
} as const;

const styles = StyleSheet.create({
  spinner: {
    position: 'absolute',
    top: 0,
    alignSelf: 'center',
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: colors.surface,
    boxShadow: '0 2px 10px rgba(22, 32, 43, 0.18)',
  },
});
