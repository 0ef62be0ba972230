import { LinearGradient } from 'expo-linear-gradient';
import type { ComponentType } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Text } from '#/components/Text';
import { colors, radius, space, ThemePalette } from '#/components/theme';
import { useText } from '#/hooks/useText';
import type { TextKey } from '#/i18n/types';
import { isYes } from '#/utils/values';
import { CallIcon, DataTrafficIcon, SmsIcon } from './icons';

/** What the season pass, or the plan, has left of data, talk time and messages. */
export function Counters({ SeasonPass: pass, SubscriberInfo: info = {} }: SubscriberLine) {
  const translate = useText();
  if (!pass) return null;
  const unlimited = translate('Unlimited');
  const data = `${(pass.data ?? '').replace('GB', '').trim() || '0'} ${translate('GB')}`;

  return (
    <View style={styles.row}>
      <Tile tx="Data" icon={DataTrafficIcon} value={isYes(info.UnlimitedData) ? unlimited : data} />
      {pass.minutes && (
        <Tile
          tx="Talktime"
          icon={CallIcon}
          value={isYes(info.UnlimitedVoice) ? unlimited : pass.minutes}
        />
      )}
      {pass.SMS && <Tile tx="SMS" icon={SmsIcon} value={pass.SMS} />}
    </View>
  );
}

const Tile = (props: { tx: TextKey; icon: ComponentType; value: string }) => (
  <LinearGradient colors={ThemePalette.seasonPassGradients as [string, string]} style={styles.tile}>
    <props.icon />
    <Text preset="strong" color={colors.onNavy} numberOfLines={1}>
      {props.value}
    </Text>
    <Text tx={props.tx} preset="small" color={colors.onNavySoft} />
  </LinearGradient>
);

const styles = StyleSheet.create({
  row: { flexDirection: 'row', gap: space.m },
  tile: { flex: 1, alignItems: 'center', gap: 2, padding: space.m, borderRadius: radius.l },
});
