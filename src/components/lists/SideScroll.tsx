import type { Ref } from 'react';
import {
  PanResponder,
  Platform,
  ScrollView,
  type ScrollViewProps,
  StyleSheet,
  View,
} from 'react-native';

/** In a browser a sideways drag over the row would reach the tabs around it, too. */
export const ownDrags =
  Platform.OS === 'web'
    ? PanResponder.create({
        onMoveShouldSetPanResponder: (_, { dx }) => Math.abs(dx) > 10,
        onPanResponderTerminationRequest: () => false,
      }).panHandlers
    : undefined;

/** A row that scrolls sideways. Drags at its end neither turn the tab nor leave the page. */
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
