import { LinearGradient } from 'expo-linear-gradient';
import { StyleSheet, View } from 'react-native';

import { Text } from '#/components/Text';
import { colors, radius, space, ThemePalette } from '#/components/theme';
import { rm } from '#/utils/values';
import { isHappyHour, type SeasonPassPackage } from './packages';

const looks = {
  regular: {
    ground: ThemePalette.seasonPassGradients,
    ink: colors.onNavy,
    soft: colors.onNavySoft,
  },
  happyHour: { ground: ['#D9C8F8', '#BFE3FB'], ink: colors.ink, soft: colors.inkSoft },
} as const;

/** A season pass in the picker: what is in it, what it is called, and what it costs. */
export function PassCard({ pass }: { pass: SeasonPassPackage }) {
  const { Data, Mins, extra, addon, gift, proddesc, amount } = pass;
  const { ground, ink, soft } = looks[isHappyHour(pass) ? 'happyHour' : 'regular'];
  const hasData = Data !== '0 GB';
  const besideData = [
    ['Talktime', Mins] as const,
    ['SMS', extra === '0 SMS' ? '' : extra] as const,
  ].filter(([, value]) => value);
  const addOnsOnly = !hasData && besideData.length === 0 && addon.length > 0;

  const list = (items: { description: string }[], numberOfLines: number) =>
    items.length > 0 && (
      <Text color={ink} numberOfLines={numberOfLines} center>
        {items.map(({ description }) => description).join('\n')}
      </Text>
    );

  return (
    <View style={styles.offer}>
      {/* Also drawn without a text, so that all cards begin at the same height. */}
      <Text preset="label" center>
        {isHappyHour(pass) ? 'Happy Hour' : ' '}
      </Text>
      <LinearGradient colors={ground} style={styles.card}>
        {hasData && (
          <View>
            <Text tx="Data" preset="small" color={soft} center />
            <Text preset="figure" color={ink} center style={styles.data}>
              {Data}
            </Text>
          </View>
        )}
        {besideData.length > 0 && (
          <View style={styles.row}>
            {besideData.map(([tx, value], at) => (
              <View
                key={tx}
                style={[styles.counter, at > 0 && [styles.divided, { borderColor: soft }]]}
              >
                <Text tx={tx} preset="small" color={soft} center />
                <Text preset="heading" color={ink} center>
                  {value}
                </Text>
              </View>
            ))}
          </View>
        )}
        {addOnsOnly && list(addon, 6)}
        {(gift.length > 0 || (addon.length > 0 && !addOnsOnly)) && (
          <Text preset="small" color={soft} center>
            Voucher(s)
          </Text>
        )}
        {!addOnsOnly && list(addon, 6)}
        {list(gift, 4)}
      </LinearGradient>
      <Text preset="heading" center>
        {proddesc}
      </Text>
      <Text preset="figure" color={colors.accent} center>
        {rm(amount)}
      </Text>
    </View>
  );
}

const styles = StyleSheet.create({
  offer: { flex: 1, gap: space.s, paddingTop: space.l },
  card: {
    flexGrow: 1,
    minHeight: 260,
    justifyContent: 'center',
    gap: space.m,
    padding: space.l,
    borderRadius: radius.l,
  },
  data: { fontSize: 48, lineHeight: 56 },
  row: { flexDirection: 'row' },
  counter: { flex: 1 },
  divided: { borderLeftWidth: 1 },
});
