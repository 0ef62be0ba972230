import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';
import Svg, { Defs, LinearGradient, Path, Stop } from 'react-native-svg';

import { Touchable } from '#/components/Button';
import { Picture } from '#/components/Picture';
import { Text } from '#/components/Text';
import { colors, headerGradient, space } from '#/components/theme';
import { Tooltip } from '#/components/Tooltip';
import { useText } from '#/hooks/useText';

interface Props {
  /** Stands before the avatar. */
  left?: ReactNode;
  topLeftIcon?: { image?: string | null } | null;
  topLeftIconOnPress?: () => void;
  /** The name under the greeting. */
  topLeftText?: string;
  /** The amount at the right, and the control beside it. */
  topRightText?: ReactNode;
  topRightIcon?: ReactNode;
  bottom?: ReactNode;
  showWalkThroughProfile?: boolean;
  showWalkThroughEwallet?: boolean;
  onCloseToolTip?: () => void;
}

/** The dark head of the line dashboards, whose lower edge is a shallow arc. */
export function DashboardHeader(props: Props) {
  const { left, topLeftIcon, topLeftIconOnPress, topLeftText, topRightText, topRightIcon } = props;
  const { showWalkThroughProfile = false, showWalkThroughEwallet = false, onCloseToolTip } = props;
  const translate = useText();
  const { top } = useSafeAreaInsets();
  const avatar = (
    <Picture source={topLeftIcon?.image} otherwise="person" fit="cover" style={styles.avatar} />
  );

  return (
    <View style={{ paddingTop: top + space.m }}>
      <Ground />
      <View style={styles.row}>
        <Tooltip
          open={showWalkThroughProfile}
          text={translate('ProfileQuick')}
          onClose={onCloseToolTip}
        >
          <View style={styles.group}>
            {left}
            {topLeftIconOnPress ? (
              <Touchable label={translate('Profile')} onPress={topLeftIconOnPress}>
                {avatar}
              </Touchable>
            ) : (
              avatar
            )}
          </View>
        </Tooltip>
        <View style={styles.person}>
          <Text tx="Welcome" preset="small" color={colors.onNavySoft} />
          <Text preset="strong" color={colors.onNavy} numberOfLines={1}>
            {topLeftText}
          </Text>
        </View>
        {typeof topRightText === 'string' ? (
          <Text color={colors.onNavy}>{topRightText}</Text>
        ) : (
          topRightText
        )}
        <Tooltip
          open={showWalkThroughEwallet}
          text={translate('EWalletQuick')}
          onClose={onCloseToolTip}
        >
          {topRightIcon}
        </Tooltip>
      </View>
      {props.bottom}
    </View>
  );
}

const Ground = () => (
  <View style={StyleSheet.absoluteFill} aria-hidden>
    {/* Shows above the head when a phone's page is pulled down. */}
    <View style={styles.above} />
    <Svg width="100%" height="100%" viewBox="0 0 100 100" preserveAspectRatio="none">
      <Defs>
        <LinearGradient id="dashboardGround" x1="0" y1="0" x2="0" y2="1">
          <Stop offset="0.1" stopColor={headerGradient[0]} />
          <Stop offset="1" stopColor={headerGradient[1]} />
        </LinearGradient>
      </Defs>
      <Path d="M0 0H100V93Q50 107 0 93Z" fill="url(#dashboardGround)" />
    </Svg>
  </View>
);

const styles = StyleSheet.create({
  above: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: '100%',
    height: 600,
    backgroundColor: headerGradient[0],
  },
  row: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingLeft: space.s,
    paddingRight: space.m,
  },
  group: { flexDirection: 'row', alignItems: 'center' },
  avatar: { width: 40, height: 40, borderRadius: 20, overflow: 'hidden' },
  person: { flex: 1, paddingHorizontal: space.s },
});
