import {
  type GestureResponderEvent,
  Pressable as PlainPressable,
  type PressableProps,
} from 'react-native';

/** How far from the first tap a second one may be, in pixels. */
const reach = 20;
let uncover = () => {};

/**
 * Covers the spot of the latest tap with an invisible box, until nobody has tapped there for half a second. The box
 * passes a second tap on to the control that took the first one.
 */
function coverSpot({ nativeEvent, currentTarget }: GestureResponderEvent) {
  const { clientX: x, clientY: y, detail } = nativeEvent as unknown as MouseEvent;
  // The press of a keyboard or a screen reader has no place.
  if (!detail) return;
  uncover();
  const control = currentTarget as unknown as HTMLElement;
  const cover = document.createElement('div');
  cover.style.cssText = `position: fixed; z-index: 99999; left: ${x - reach}px; top: ${y - reach}px;
    width: ${2 * reach}px; height: ${2 * reach}px`;
  const stay = () => setTimeout(() => cover.remove(), 500);
  let timer = stay();
  uncover = () => {
    clearTimeout(timer);
    cover.remove();
  };
  // A field with the focus keeps it.
  cover.onmousedown = (event) => event.preventDefault();
  cover.onclick = (event) => {
    clearTimeout(timer);
    timer = stay();
    const below = document.elementsFromPoint(event.clientX, event.clientY)[1];
    if (control.contains(below ?? null)) control.click();
  };
  document.body.append(cover);
}

/**
 * The same rule as on phones. In a browser it also protects what is no control of the app, such as a page in a frame.
 */
export function Pressable({ onPress, ...props }: PressableProps) {
  return (
    <PlainPressable
      {...props}
      onPress={(event) => {
        coverSpot(event);
        onPress?.(event);
      }}
    />
  );
}
