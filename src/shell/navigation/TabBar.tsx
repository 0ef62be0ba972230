import type { BottomTabBarProps } from '@react-navigation/bottom-tabs';
import { memo } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Path } from 'react-native-svg';

import { NotificationBadge } from '#/components/pictures/NotificationBadge';
import { Pressable } from '#/components/Pressable';
import { Text } from '#/components/Text';
import { colors, ThemePalette } from '#/components/theme';
import { useAppSelector } from '#/hooks/useAppStore';
import type { Tabs } from '#/utils/routeTable';
import type { State } from './openRoute';
import { tabRule } from './tabRule';

interface Look {
  ground: string;
  active: string;
  /** The colour of the icons of the other tabs, and of their labels, if that differs. */
  other: string;
  otherLabel?: string;
  /** The size of an icon, and of the selected one, if that differs. */
  icon: number;
  activeIcon?: number;
  /** The letter size of the labels. Without it there are none. */
  label?: number;
  height?: number;
  /** The colour of the upper edge, if there is one. */
  line?: string;
  /** Rounded upper corners. */
  round?: boolean;
  /** A hill at the lower edge, under the selected tab. */
  marker?: boolean;
}

const looks: Record<Tabs['look'], Look> = {
  superApp: {
    ground: '#12161F',
    active: '#FFFFFF',
    other: '#707070',
    otherLabel: '#8D97A3',
    icon: 21,
    label: 10,
    round: true,
  },
  selfCare: {
    ground: '#FFFFFF',
    active: ThemePalette.activeBlue,
    other: 'gray',
    icon: 25,
    activeIcon: 32,
    line: colors.line,
  },
  kestrelMarket: {
    ground: '#FFFFFF',
    active: '#7414C1',
    other: '#6B6B6B',
    icon: 20,
    label: 12,
    height: 66,
    marker: true,
    line: colors.line,
  },
  bexaMarket: { ground: '#06090B', active: '#4592EA', other: '#808080', icon: 21, label: 10 },
};

/** The bar at the bottom of a set of tabs, in the look of its area. */
export function TabBar({ nest, state, navigation }: BottomTabBarProps & { nest: Tabs }) {
  const { bottom } = useSafeAreaInsets();
  const inCart = useAppSelector((state) => state.root.miniMarketCartCounter);
  const look = looks[nest.look];
  const { routes, index = 0 } = state as State;
  if (!tabRule(nest, routes[index]!).shown) return null;

  return (
    <View
      role="tablist"
      style={[
        styles.bar,
        { backgroundColor: look.ground, paddingBottom: bottom },
        look.round && styles.round,
        look.line && { borderTopWidth: 1, borderTopColor: look.line },
      ]}
    >
      {routes.map(({ name, key = '' }, at) => {
        const tab = nest.routes[name]!;
        return (
          <TabButton
            key={key}
            tab={tab}
            look={look}
            chosen={at === index}
            badge={tab.countsCart && inCart}
            name={name}
            target={key}
            navigation={navigation}
          />
        );
      })}
    </View>
  );
}

interface ButtonProps extends Pick<BottomTabBarProps, 'navigation'> {
  tab: Tabs['routes'][string];
  look: Look;
  chosen: boolean;
  badge?: number | null;
  name: string;
  target: string;
}

/** Memoised, so that a tap redraws only the two tabs that change. */
const TabButton = memo(({ tab, look, chosen, badge, name, target, navigation }: ButtonProps) => {
  const ink = chosen ? look.active : look.other;
  const { icon, activeIcon = icon, label, height } = look;
  const press = () => {
    const event = navigation.emit({ type: 'tabPress', target, canPreventDefault: true });
    if (!chosen && !event.defaultPrevented) navigation.navigate(name);
  };
  return (
    <Pressable
      role="tab"
      aria-label={[tab.label, badge].filter(Boolean).join(' ')}
      aria-selected={chosen}
      onPress={press}
      style={[styles.tab, !!height && { minHeight: height }, look.marker && styles.marked]}
    >
      <NotificationBadge
        name={tab.icon}
        color={ink}
        size={chosen ? activeIcon : icon}
        badgeCount={badge}
        most={9}
      />
      {label && (
        <Text
          preset="tiny"
          color={chosen ? ink : (look.otherLabel ?? ink)}
          maxFontSizeMultiplier={1.3}
          numberOfLines={1}
          adjustsFontSizeToFit
          style={{ fontSize: label }}
        >
          {tab.label}
        </Text>
      )}
      {look.marker && chosen && (
        <Svg width={64} height={14} style={styles.marker} aria-hidden>
          <Path d="M0 14C16 14 16 3 32 3S48 14 64 14Z" fill={ink} />
        </Svg>
      )}
    </Pressable>
  );
});
TabButton.displayName = 'TabButton';

const styles = StyleSheet.create({
  bar: { flexDirection: 'row' },
  round: { borderTopLeftRadius: 20, borderTopRightRadius: 20 },
  marker: { position: 'absolute', bottom: 0 },
  // Leaves room for the marker.
  marked: { justifyContent: 'flex-start', paddingTop: 8 },
  tab: { flex: 1, minHeight: 62, alignItems: 'center', justifyContent: 'center', gap: 4 },
});
