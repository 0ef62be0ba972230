import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Tooltip } from '#/components/dialogs/Tooltip';
import { Header } from '#/components/frames/Header';
import { useBeside } from '#/components/frames/useBeside';
import { Avatar } from '#/components/pictures/Avatar';
import { Text } from '#/components/Text';
import { colors, headerGradient, space } from '#/components/theme';
import { useText } from '#/hooks/useText';

interface Props {
  /** Drawn before the avatar. */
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

/** The dark header of the line dashboards: the user's name, the e-wallet, and the lines below. */
export function DashboardHeader(props: Props) {
  const { left, topLeftIcon, topLeftIconOnPress, topLeftText, topRightText, topRightIcon } = props;
  const { showWalkThroughProfile = false, showWalkThroughEwallet = false, onCloseToolTip } = props;
  const translate = useText();
  const beside = useBeside();
  const avatar = <Avatar source={topLeftIcon?.image} />;

  return (
    <View>
      {/* Fills the space above the header while the page is pulled down on a phone. */}
      <View style={[styles.above, { left: -beside, right: -beside }]} aria-hidden />
      <Header
        band="arc"
        back={false}
        left={
          <View style={[styles.group, styles.left]}>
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
              <Text
                tx="Welcome"
                preset="small"
                color={colors.onNavySoft}
                numberOfLines={1}
                role={topLeftText ? undefined : 'heading'}
              />
              <Text
                preset="strong"
                color={colors.onNavy}
                numberOfLines={2}
                role={topLeftText ? 'heading' : undefined}
              >
                {topLeftText}
              </Text>
            </View>
          </View>
        }
        right={
          <View style={styles.group}>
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
        }
        below={props.bottom}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  above: {
    position: 'absolute',
    bottom: '100%',
    height: 600,
    backgroundColor: headerGradient[0],
  },
  group: { flexDirection: 'row', alignItems: 'center' },
  left: { flexShrink: 1 },
  person: { flexShrink: 1, paddingLeft: space.s, paddingRight: space.xs },
});
