import { NavigationContext } from '@react-navigation/native';
import { type ReactNode, use, useState } from 'react';
import { PanResponder, StyleSheet, View } from 'react-native';

import type { Tabs } from '#/utils/routeTable';
import type { State } from './openRoute';
import { tabRule } from './tabRule';

const enough = 60;

/** Opens the next tab after a quick sideways swipe, if the current tab allows it. */
export function SwipeBetweenTabs({ nest, children }: { nest: Tabs; children: ReactNode }) {
  const navigation = use(NavigationContext);
  const [responder] = useState(() =>
    PanResponder.create({
      onMoveShouldSetPanResponder: ({ target }, { dx, dy, numberActiveTouches }) => {
        // In a browser, a mouse selects what was typed by such a drag.
        if (/^(INPUT|TEXTAREA)$/.test(target.tagName ?? '')) return false;
        if (numberActiveTouches > 1 || Math.abs(dx) < 25 || Math.abs(dx) < Math.abs(dy) * 3) {
          return false;
        }
        const state = navigation?.getState() as State;
        return tabRule(nest, state.routes[state.index!]!).swipe;
      },
      onPanResponderRelease: (_, { dx }) => {
        if (Math.abs(dx) < enough) return;
        const state = navigation?.getState() as State;
        const next = state.routes[state.index! + (dx < 0 ? 1 : -1)];
        if (next) navigation?.navigate(next.name);
      },
    }),
  );
  return (
    <View style={styles.tab} {...responder.panHandlers}>
      {children}
    </View>
  );
}

const styles = StyleSheet.create({ tab: { flex: 1 } });
