import type { Ref } from 'react';
import {
  PanResponder,
  Platform,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';

/** In a browser, a sideways drag over the row would also turn the tabs around it. These handlers prevent that. */
export const ownDrags =
  Platform.OS === 'web'
    ? PanResponder.create({
        onMoveShouldSetPanResponder: (_, { dx }) => Math.abs(dx) > 10,
        onPanResponderTerminationRequest: () => false,
      }).panHandlers
    : undefined;

/** A row that scrolls sideways. A drag at its end neither turns the tab nor leaves the page. */
export const SideScroll = ({
  scroller,
  style,
  ...props
}: ScrollViewProps & { scroller?: Ref<ScrollView> }) => (
  <View {...ownDrags} style={style}>
    <ScrollView
      ref={scroller}
      horizontal
      showsHorizontalScrollIndicator={false}
      {...props}
      style={styles.row}
    />
  </View>
);

const styles = StyleSheet.create({
  row: { flexGrow: 0, overscrollBehaviorX: 'contain' } as object,
});
