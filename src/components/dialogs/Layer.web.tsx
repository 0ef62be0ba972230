import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';

import { onceDrawn } from '#/utils/onceDrawn';

interface Props {
  /** Called by the Escape key. */
  onBack?: () => void;
  children: ReactNode;
}

/** The open layers, the newest last. Only the newest one has the keyboard focus. */
const layers: HTMLElement[] = [];

/**
 * A window over the whole app. Not the library's `Modal`, which moves the focus before anything is drawn, even
 * back to a page that is already covered: the browser then lays out everything, and the user waits for it.
 */
export function Layer({ onBack, children }: Props) {
  const place = useRef<View>(null);
  const leave = useEffectEvent(() => onBack?.());

  useEffect(() => {
    const layer = place.current as unknown as HTMLElement;
    const before = document.activeElement as HTMLElement | null;
    const isOnTop = () => layers.at(-1) === layer;
    const keepFocus = () => {
      if (isOnTop() && !layer.contains(document.activeElement)) layer.focus();
    };
    const press = ({ key }: KeyboardEvent) => {
      if (key === 'Escape' && isOnTop()) leave();
    };
    layers.push(layer);
    const stop = onceDrawn(keepFocus);
    document.addEventListener('focusin', keepFocus);
    document.addEventListener('keyup', press);
    return () => {
      stop();
      layers.splice(layers.indexOf(layer), 1);
      document.removeEventListener('focusin', keepFocus);
      document.removeEventListener('keyup', press);
      onceDrawn(() => {
        const isFree = document.activeElement === document.body;
        if (isFree && before?.checkVisibility()) before.focus({ preventScroll: true });
      });
    };
  }, []);

  return createPortal(
    <View ref={place} tabIndex={-1} style={styles.layer}>
      {children}
    </View>,
    document.body,
  );
}

const styles = StyleSheet.create({
  layer: {
    position: 'fixed' as 'absolute',
    inset: 0,
    zIndex: 9999,
    outlineWidth: 0,
  },
});
