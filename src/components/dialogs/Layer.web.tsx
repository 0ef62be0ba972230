import { type ReactNode, useEffect, useEffectEvent, useRef } from 'react';
import { createPortal } from 'react-dom';
import { StyleSheet, View } from 'react-native';

import { onceDrawn } from '#/utils/onceDrawn';

interface Props {
  /** The Escape key. */
  onBack?: () => void;
  children: ReactNode;
}

/** What is open, the newest last: it alone has the keyboard. */
const layers: HTMLElement[] = [];

/**
 * A window over all that the app shows. The library's own moves the keyboard at once, also back to a page
 * that is covered by then, and the browser lays out everything for that before the person sees anything.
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
