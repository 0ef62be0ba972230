import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Text } from '#/components/Text';
import { colors, radius, space, ThemePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { isYes } from '#/utils/values';
import { CallIcon, DataTrafficIcon, SmsIcon } from './counterIcons';

interface Props extends Pick<SubscriberLine, 'SeasonPass' | 'SubscriberInfo'> {
  /** Shown where the season pass has no value. */
  otherwise?: { data?: string; minutes?: string; SMS?: string };
}

/** What the season pass, or the plan, has left of data, talk time and messages. */
export function Counters({ SeasonPass: pass, SubscriberInfo: info = {}, otherwise = {} }: Props) {
  const translate = useText();
  const unlimited = translate('Unlimited');
  const left = `${(pass?.data ?? '').replace('GB', '').trim() || '0'} ${translate('GB')}`;
  const data = isYes(info.UnlimitedData) ? unlimited : left;
  const minutes = pass?.minutes && isYes(info.UnlimitedVoice) ? unlimited : pass?.minutes;

  const tiles = [
    { tx: 'Data', icon: DataTrafficIcon, value: pass ? data : otherwise.data },
    { tx: 'Talktime', icon: CallIcon, value: minutes || otherwise.minutes },
    { tx: 'SMS', icon: SmsIcon, value: pass?.SMS || otherwise.SMS },
  ] as const;
  const shown = tiles.filter(({ value }) => value);
  if (!shown.length) return null;
  return (
    <View style={styles.row}>
      {shown.map((tile) => (
        <Tile key={tile.tx} {...tile} />
      ))}
    </View>
  );
}

const Tile = (props: { tx: TextKey; icon: ComponentType; value?: string }) => (
  <LinearGradient colors={ThemePalette.seasonPassGradients as [string, string]} style={styles.tile}>
    <props.icon />
    <Text preset="strong" color={colors.onNavy} numberOfLines={1} adjustsFontSizeToFit>
      {props.value}
    </Text>
    <Text tx={props.tx} preset="small" color={colors.onNavySoft} />
  </LinearGradient>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.s },
  tile: {
    flex: 1,
    alignItems: 'center',
    gap: 2,
    paddingVertical: space.m,
    paddingHorizontal: space.xs,
    borderRadius: radius.l,
  },
});
