import { type ComponentProps, type ReactNode, useState } from 'react';
import { Animated, StyleSheet, View } from 'react-native';

import { DarkGround } from '#/components/frames/DarkGround';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { useBeside } from '#/components/frames/useBeside';
import { Text } from '#/components/Text';
import { colors, column, headerGradient, radius, space } from '#/components/theme';
import { dateParser } from '#/utils/dates';

interface Props extends Pick<ComponentProps<typeof Screen>, 'busy' | 'onRefresh'> {
  name: string;
  plan?: string;
  number?: string;
  /** The number of the account. Only family plans have one. */
  account?: string;
  /** The date from which the plan is in effect. */
  since?: string;
  /** Shown beside the number. */
  action?: ReactNode;
  /** Shown in the row of the back arrow. */
  right?: ReactNode;
  children: ReactNode;
}

/** The page of a line's account. Its head scrolls away and fades. The back arrow and the name stay. */
export function AccountScreen(props: Props) {
  const { name, plan, number, account, since, action, right, children, ...screen } = props;
  const [offset] = useState(() => new Animated.Value(0));
  const opacity = offset.interpolate({
    inputRange: [0, height],
    outputRange: [1, 0],
    extrapolate: 'clamp',
  });
  return (
    <Screen
      {...screen}
      padded={false}
      header={<Header band="arc" ground={headerGradient[0]} title={name} right={right} />}
      onScroll={(scrolled) => offset.setValue(scrolled)}
    >
      <View style={styles.head}>
        <Ground />
        <Animated.View style={[column, styles.texts, { opacity }]}>
          {plan !== undefined && <Text color={colors.onNavySoft}>{plan}</Text>}
          {number && (
            <View style={styles.row}>
              <Text preset="figure" color={colors.onNavy} style={styles.number}>
                {number}
              </Text>
              {action}
            </View>
          )}
          {account && (
            <Text preset="small" color={colors.onNavySoft}>
              Account No. {account}
            </Text>
          )}
          {since && (
            <View>
              <Text tx="EffectiveDate" preset="small" color={colors.onNavySoft} />
              <Text preset="strong" color={colors.onNavy}>
                {dateParser(since)}
              </Text>
            </View>
          )}
        </Animated.View>
      </View>
      <View style={styles.content}>{children}</View>
    </Screen>
  );
}

/** The dark head fills the window. On a tablet the page's content does not. */
function Ground() {
  const beside = useBeside();
  return <DarkGround style={[styles.ground, { left: -beside, right: -beside }]} />;
}

/** Together with the row of the arrow, the head is 300 high. */
const height = 236;

const styles = StyleSheet.create({
  head: { minHeight: height, justifyContent: 'center' },
  ground: { borderBottomLeftRadius: radius.l, borderBottomRightRadius: radius.l },
  texts: { gap: space.l, padding: space.l },
  row: {
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'space-between',
    gap: space.m,
  },
  number: { flexShrink: 1 },
  content: { padding: space.l, paddingBottom: 0, gap: space.m },
});
