import {
  type ReactNode,
  useCallback,
  useEffect,
  useEffectEvent,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { ScrollView, StyleSheet, useWindowDimensions, View } from 'react-native';

import { usePalette } from '#/components/theme';
import { useCalm } from '#/hooks/useCalm';
import { useDrawn } from '#/hooks/useDrawn';
import { useInFront } from '#/hooks/useInFront';
import { useTextScales } from '#/hooks/useTextScales';
import { CarouselDots } from './CarouselDots';
import { ownDrags } from './SideScroll';
import { SmallerBeside } from './SmallerBeside';

interface Props<Item> {
  items: readonly Item[];
  itemKey: (item: Item) => string | number;
  renderItem: (item: Item, index: number) => ReactNode;
  /** The card in view; the carousel follows it. */
  index?: number;
  onSnap?: (index: number) => void;
  /**
   * What the page does is about the card in view. A screen reader and the Tab key then skip the other cards: they bring
   * what they reach into view, and so would choose it.
   */
  chooses?: boolean;
  /** The width of a card as a share of the carousel's. */
  share?: number;
  /** The room beside a card, in place of `share`. Lines the card up with the other content of the page. */
  inset?: number;
  gap?: number;
  /** The size of the cards that are not in view, as a share of their full size. */
  beside?: number;
  /** With more cards than this there are no dots. */
  mostDots?: number;
  /** Draws a dot for a single card, too. */
  loneDot?: boolean;
  /** The most dots that are drawn, for any number of cards. The last dot then means all further cards. */
  capDots?: number;
  dotColor?: string;
  label: string;
  /** Turns to the next card by itself after so many milliseconds, and from the last to the first. */
  turnEvery?: number;
}

/** Hides a card from screen readers and, in a browser, from the Tab key. It can still be swiped. */
const skipped = (isSkipped: boolean) => ({ 'aria-hidden': isSkipped, inert: isSkipped }) as object;

/** Cards side by side, of which one is in view. */
export function Carousel<Item>(props: Props<Item>) {
  const { accent } = usePalette();
  const { items, itemKey, renderItem, index = 0, onSnap, share = 1, gap = 12, label } = props;
  const { inset, beside, turnEvery, loneDot, capDots = Infinity, dotColor = accent } = props;
  const { chooses = false } = props;
  const mostDots = props.mostDots ?? (props.capDots ? Infinity : 11);
  const scroll = useRef<ScrollView>(null);
  // Most carousels are as wide as the window, so the first render is right without measuring.
  const [width, setWidth] = useState(useWindowDimensions().width);
  const settle = useRef<ReturnType<typeof setTimeout>>(undefined);
  /** The greatest height of the cards, in this width and letter size. Cards that are not drawn would take it away. */
  const size = `${width} ${useTextScales()}`;
  const [tallest, setTallest] = useState({ size, height: 0 });
  const height = tallest.size === size ? tallest.height : 0;
  const card = inset === undefined ? width * share : width - 2 * inset;
  const step = card + gap;
  const side = (width - card) / 2;
  const drawn = useDrawn();
  const showsNeighbours = inset !== undefined || share < 0.9;

  /** The last card in view, and whether the carousel is scrolling to another card by itself. */
  const last = useRef(0);
  const leading = useRef(false);
  /** Whether a finger is on the cards, and whether the card in view was chosen by a swipe that goes on. */
  const held = useRef(false);
  const swiped = useRef(false);
  /** False until the first scroll. The carousel opens at the first card, and need not scroll there. */
  const moved = useRef(false);

  // A page that is covered can't scroll smoothly. So the carousel jumps there, and looks again on return.
  const focused = useInFront();
  const show = useCallback(
    (at: number) => scroll.current?.scrollTo({ x: at * step, animated: focused }),
    [step, focused],
  );
  useEffect(() => {
    clearTimeout(settle.current);
    if (last.current !== index) leading.current = true;
    last.current = index;
    // The swipe is on its way to this card, and scrolling there as well would stop it.
    const isComing = swiped.current;
    swiped.current = false;
    if (!isComing && (index || moved.current)) show(index);
  }, [index, show, width]);

  // When cards come before the one in view, a browser scrolls along with that card, as if the user had chosen it.
  // So the carousel goes back to its own card before anybody sees that.
  const order = items.map(itemKey).join(' ');
  const stay = useEffectEvent(() => {
    if (!held.current) scroll.current?.scrollTo({ x: index * step, animated: false });
  });
  useLayoutEffect(() => stay(), [order]);

  const choose = (next: number) => {
    last.current = next;
    onSnap?.(next);
  };

  const follow = (x: number) => {
    moved.current = true;
    const next = Math.max(0, Math.min(items.length - 1, Math.round(x / step)));
    clearTimeout(settle.current);
    // Once the finger has left, the nearest card is chosen at once: the next tap may already pay for it. If
    // the swipe goes further, a later report corrects that.
    if (!leading.current && !held.current && next !== index) {
      swiped.current = true;
      return choose(next);
    }
    // A browser doesn't report the end of a scroll, so a pause in the reports means it.
    settle.current = setTimeout(() => {
      if (next === index) leading.current = false;
      // A busy phone may stop before the card is reached, so the carousel scrolls on.
      else if (leading.current) show(index);
      else choose(next);
    }, 90);
  };
  useEffect(() => () => clearTimeout(settle.current), []);

  const calm = useCalm();
  const turn = useEffectEvent(() => onSnap?.((index + 1) % items.length));
  useEffect(() => {
    if (!turnEvery || !focused || calm || items.length < 2) return;
    const timer = setInterval(() => turn(), turnEvery);
    return () => clearInterval(timer);
    // `index` starts the timer anew, so that each card shows for its whole time, also after a swipe.
  }, [turnEvery, focused, calm, items.length, index]);

  return (
    <View
      onLayout={(event) => setWidth(event.nativeEvent.layout.width)}
      aria-label={label}
      role="group"
      onTouchStart={() => {
        leading.current = false;
        held.current = true;
      }}
      onTouchEnd={() => (held.current = false)}
      {...ownDrags}
    >
      <ScrollView
        ref={scroll}
        horizontal
        showsHorizontalScrollIndicator={false}
        snapToInterval={step}
        decelerationRate="fast"
        scrollEventThrottle={32}
        // For the arrow keys.
        tabIndex={0}
        onScroll={(event) => follow(event.nativeEvent.contentOffset.x)}
        // On a phone, the scrolling takes the touch away, and only this tells that the finger has left.
        onScrollEndDrag={() => (held.current = false)}
        onContentSizeChange={(_, now) => setTallest({ size, height: Math.max(height, now) })}
        contentContainerStyle={{ paddingHorizontal: side, gap, minHeight: height }}
        style={styles.snap}
      >
        {items.map((item, at) => (
          <View
            key={itemKey(item)}
            {...skipped(chooses && at !== index)}
            style={[{ width: card }, styles.card]}
          >
            {Math.abs(at - index) <= (drawn || showsNeighbours ? 2 : 0) &&
              (beside ? (
                <SmallerBeside away={at - index} size={beside} calm={calm}>
                  {renderItem(item, at)}
                </SmallerBeside>
              ) : (
                renderItem(item, at)
              ))}
          </View>
        ))}
      </ScrollView>
      {items.length > (loneDot ? 0 : 1) && (chooses || items.length <= mostDots) && (
        <CarouselDots
          count={items.length <= mostDots ? Math.min(items.length, capDots) : 0}
          index={Math.min(index, capDots - 1)}
          color={dotColor}
          choice={
            chooses
              ? { label, at: index, of: items.length, onChange: (next) => onSnap?.(next) }
              : undefined
          }
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  // Browsers snap by these two styles, phones by `snapToInterval`.
  snap: { scrollSnapType: 'x mandatory', overscrollBehaviorX: 'contain' } as object,
  card: { scrollSnapAlign: 'center' } as object,
});
