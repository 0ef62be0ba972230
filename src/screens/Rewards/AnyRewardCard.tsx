import { StyleSheet, View } from 'react-native';

import type { RewardFilter } from '#/api/rewardApi';
import { Button, Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { radius, space } from '#/components/theme';
import { useNarrow } from '#/hooks/useNarrow';
import { useText } from '#/hooks/useText';
import { type AnyReward, rewardCard, isAllowed, isReferral } from './rewardView';

interface Props {
  reward: AnyReward;
  /** The tab that shows the reward. */
  filter: RewardFilter;
  /** Without it a tap does nothing. */
  onPress?: () => void;
  /** Transfers the reward to another line. */
  onTransfer?: () => void;
}

/** A voucher or a referral reward. While it can be used, it has the buttons "Transfer" and "Redeem". */
export function AnyRewardCard({ reward, filter, onPress, onTransfer }: Props) {
  const translate = useText();
  // Otherwise the buttons leave too little room for the texts, and are drawn below them.
  const isWide = !useNarrow();
  const { title, picture, value, until, date } = rewardCard(reward, filter);
  const otherwise = isReferral(reward) ? 'data' : 'gift';
  const content = (
    <>
      <Picture
        source={picture}
        otherwise={otherwise}
        fit="contain"
        style={[styles.picture, filter === 'expired' && styles.over]}
      />
      <View style={styles.texts}>
        <Text preset="strong" numberOfLines={1}>
          {title}
        </Text>
        {value ? <Text numberOfLines={2}>{value}</Text> : null}
        {until && <Text tx="ValidUntil" values={{ date: until }} preset="small" />}
        {date && <Text preset="small">{`${translate(date[0])}: ${date[1]}`}</Text>}
      </View>
    </>
  );
  return (
    <Card style={isWide && styles.wide}>
      {onPress ? (
        <Touchable onPress={onPress} style={styles.row}>
          {content}
        </Touchable>
      ) : (
        <View style={styles.row}>{content}</View>
      )}
      {filter === 'pending' && (
        <View style={[styles.buttons, !isWide && styles.below]}>
          <Button
            tx="Transfer"
            small
            preset="secondary"
            disabled={!isAllowed(reward.transferable)}
            onPress={onTransfer}
            style={styles.button}
          />
          <Button tx="Redeem" small onPress={onPress} style={styles.button} />
        </View>
      )}
    </Card>
  );
}

const styles = StyleSheet.create({
  over: { opacity: 0.7 },
  wide: { flexDirection: 'row', alignItems: 'center' },
  row: { flexGrow: 1, flexShrink: 1, flexDirection: 'row', alignItems: 'center', gap: space.m },
  picture: { width: 70, height: 70, borderRadius: radius.m },
  texts: { flex: 1, gap: 2 },
  buttons: { gap: space.s },
  below: { flexDirection: 'row', flexWrap: 'wrap' },
  button: { flexGrow: 1, paddingHorizontal: space.m },
});
