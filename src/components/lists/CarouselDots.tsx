import { StyleSheet, View } from 'react-native';

interface Props {
  count: number;
  index: number;
  color: string;
}

/** Marks which card of a carousel is in view. */
export const CarouselDots = ({ count, index, color }: Props) => (
  <View style={styles.dots} aria-hidden>
    {Array.from({ length: count }, (_, at) => (
      <View
        key={at}
        style={[styles.dot, { backgroundColor: color }, at !== index && styles.otherDot]}
      />
    ))}
  </View>
);

const styles = StyleSheet.create({
  dots: { flexDirection: 'row', justifyContent: 'center', gap: 6, paddingTop: 12 },
  dot: { width: 18, height: 6, borderRadius: 3 },
  otherDot: { width: 6, opacity: 0.3 },
});
