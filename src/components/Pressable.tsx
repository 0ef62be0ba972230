import { type KeyboardEvent, useId } from 'react';
import {
  type GestureResponderEvent,
  Platform,
  Pressable as PlainPressable,
  type PressableProps,
} from 'react-native';

import { closeSpot } from '#/platform/closeSpot';

/** How long a spot stays with its control after the latest touch, in milliseconds. */
const lasts = 500;

/** The latest touch, and the control that it counts for. */
let latest: { x: number; y: number; time: number; control?: string } = { x: 0, y: 0, time: 0 };
/** When the spot is free for other controls, by the clock. */
let freeAt = 0;

function noteTouch({ nativeEvent }: GestureResponderEvent) {
  const { pageX: x, pageY: y, timestamp } = nativeEvent;
  // The time of the touch itself: a busy phone may hear of it much later. A browser gives it another name.
  const time = timestamp ?? (nativeEvent as unknown as Event).timeStamp;
  const isRepeated = time - latest.time < lasts && Math.hypot(x - latest.x, y - latest.y) < 20;
  latest = { x, y, time, control: isRepeated ? latest.control : undefined };
  freeAt = Date.now() + lasts;
}

/** Whether the user can have seen this control before the press. */
function isMeant(press: GestureResponderEvent, control: string) {
  // The press of a keyboard or a screen reader has no place, and in a browser not even a `nativeEvent`.
  if (!press.nativeEvent?.pageX) return true;
  noteTouch(press);
  if (!latest.control) {
    latest.control = control;
    const isClosed = () => latest.control === control && Date.now() < freeAt;
    closeSpot(press.currentTarget, latest.x, latest.y, isClosed);
  }
  return latest.control === control;
}

/**
 * For the view around the whole app. It also notes the touches that hit no control, such as those on the busy overlay:
 * they keep the spot closed, too. A browser reports the touch of a finger as that of a mouse as well.
 */
export const touchWatch = { [Platform.OS === 'web' ? 'onMouseDown' : 'onTouchStart']: noteTouch };

/** By the role of a control, the key that should press it, but doesn't in a browser. */
const keys: Record<string, string> = {
  tab: ' ',
  radio: ' ',
  checkbox: ' ',
  switch: ' ',
  link: 'Enter',
};

function pressByKey(event: KeyboardEvent<HTMLElement>) {
  const { key, repeat, target, currentTarget } = event;
  const role = currentTarget.getAttribute('role') ?? '';
  if (key !== keys[role] || target !== currentTarget) return;
  // The page would scroll.
  event.preventDefault();
  if (!repeat) currentTarget.click();
}

/** For a control in a browser: lets the space bar press a choice, and Enter a link. Phones do this by themselves. */
export const pressedByKeys = Platform.OS === 'web' ? ({ onKeyDown: pressByKey } as object) : {};

interface Props extends PressableProps {
  /** With another caption, a button counts as another control. */
  caption?: string;
}

/**
 * Everything that can be tapped is made from this. Until nobody has touched a spot for half a second, further taps there
 * count only for the control that took the first one. If another control has come to that spot, the user hasn't seen
 * it yet.
 */
export function Pressable({ caption, onPress, ...props }: Props) {
  const control = `${useId()} ${caption}`;
  return (
    <PlainPressable
      {...pressedByKeys}
      {...props}
      onPress={(event) => {
        if (isMeant(event, control)) onPress?.(event);
      }}
    />
  );
}
