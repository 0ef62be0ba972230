import { type KeyboardEvent } from 'react';
import { StyleSheet, View, type ViewProps } from 'react-native';

interface Choice {
  label: string;
  /** The card in view, and how many there are. */
  at: number;
  of: number;
  onChange: (at: number) => void;
}

interface Props {
  count: number;
  index: number;
  color: string;
  /** Lets a screen reader and the arrow keys choose the card. */
  choice?: Choice;
}

/** Marks which card of a carousel is in view. */
export const CarouselDots = ({ count, index, color, choice }: Props) => (
  <View
    style={[styles.dots, !count && styles.unseen]}
    {...(choice ? adjustable(choice) : { 'aria-hidden': true })}
  >
    {Array.from({ length: count }, (_, at) => (
      <View
        key={at}
        style={[styles.dot, { backgroundColor: color }, at !== index && styles.otherDot]}
      />
    ))}
  </View>
);

const steps: Record<string, number> = {
  increment: 1,
  decrement: -1,
  ArrowRight: 1,
  ArrowLeft: -1,
};

/** What makes the dots an adjustable control, as phones do it: a swipe up or down chooses the next card. */
function adjustable({ label, at, of, onChange }: Choice): ViewProps {
  const turn = (way: string) => {
    const next = at + (steps[way] ?? 0);
    if (next !== at && next >= 0 && next < of) onChange(next);
  };
  const keys = { tabIndex: 0, onKeyDown: ({ key }: KeyboardEvent) => turn(key) };
  return {
    accessible: true,
    // Not `role`: to an iPhone, "slider" means nothing there. A browser makes a slider of this.
    accessibilityRole: 'adjustable',
    'aria-label': label,
    'aria-valuemin': 1,
    'aria-valuemax': of,
    'aria-valuenow': at + 1,
    'aria-valuetext': `${at + 1} / ${of}`,
    accessibilityActions: [{ name: 'increment' }, { name: 'decrement' }],
    onAccessibilityAction: ({ nativeEvent }) => turn(nativeEvent.actionName),
    ...(keys as object),
  };
}

const styles = StyleSheet.create({
  dots: {
    minHeight: 24,
    marginBottom: -6,
    flexDirection: 'row',
    justifyContent: 'center',
    gap: 6,
    paddingTop: 12,
  },
  // Without dots the control takes no room of its own.
  unseen: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 0,
    marginBottom: 0,
    pointerEvents: 'none',
  },
  dot: { width: 18, height: 6, borderRadius: 3 },
  otherDot: { width: 6, opacity: 0.3 },
});
