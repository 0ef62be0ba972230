import { useId } from 'react';
import {
  type GestureResponderEvent,
  Pressable as PlainPressable,
  type PressableProps,
} from 'react-native';

interface Press {
  x: number;
  y: number;
  /** In milliseconds. Only the time between two presses means something. */
  time: number;
  /** The control that the press counts for. */
  control: string;
}

let latest: Press | undefined;

const isSecondTap = (first: Press, next: Press) =>
  next.time - first.time < 500 && Math.hypot(next.x - first.x, next.y - first.y) < 20;

/** Whether the user can have seen this control before the press. */
function isMeant({ nativeEvent }: GestureResponderEvent, control: string) {
  const { pageX: x, pageY: y, timestamp: time } = nativeEvent;
  // The press of a keyboard or a screen reader has no place.
  if (x === undefined) return true;
  const press = { x, y, time, control };
  latest = latest && isSecondTap(latest, press) ? { ...press, control: latest.control } : press;
  return latest.control === control;
}

/**
 * Everything that can be tapped is made from this. A second tap at the same spot within half a second counts only for
 * the control that took the first one. If another control has come to that spot, the user hasn't seen it yet.
 */
export function Pressable({ onPress, ...props }: PressableProps) {
  const control = useId();
  return (
    <PlainPressable
      {...props}
      onPress={(event) => {
        if (isMeant(event, control)) onPress?.(event);
      }}
    />
  );
}
