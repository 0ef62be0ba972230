import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LineProfileEntry, SubscriberLine } from '#/api/dashboardApi';
import { IconButton } from '#/components/Button';
import { Tooltip } from '#/components/dialogs/Tooltip';
import { Carousel } from '#/components/lists/Carousel';
import { Text } from '#/components/Text';
import { colors, fonts, radius, space } from '#/components/theme';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { lineView } from '#/utils/lineView';
import { type BalancePart, balanceText, dateLabel, firstPart, hasParts } from './balance';
import { BalanceRing } from './BalanceRing';
import { BalanceParts } from './panels';

interface Props {
  entries: LineProfileEntry[];
  index: number;
  onSnap: (index: number) => void;
  onOpen: (line: SubscriberLine) => void;
  /** False leaves out the line's status. */
  status?: boolean;
  /** Points at the first line's ring. */
  hint?: { text: string; side: 'above' | 'below'; onClose: () => void };
}

/** Shows one line at a time: its number, its balance, and arrows to the lines beside it. */
export function LineCarousel({ entries, index, onSnap, onOpen, status = true, hint }: Props) {
  const translate = useText();
  const refreshing = useAppSelector((state) => state.root.loadingProfiles);
  const [chosen, setChosen] = useState<BalancePart>();
  const inView = entries[index]?.data;
  if (!inView) return null;

  const current = lineView(inView);

  const card = ({ data }: LineProfileEntry, at: number) => {
    const line = lineView(data!);
    const label = dateLabel(data!);
    const part = chosen ?? firstPart(line);
    return (
      <View style={styles.card}>
        <View style={styles.side}>
          {hasParts(line) && <BalanceParts part={part} onChange={setChosen} />}
        </View>
        <Tooltip text="" {...hint} open={!!hint && at === 0}>
          <BalanceRing
            number={line.number}
            status={data!.SubscriberInfo?.status}
            label={translate(line.balanceName)}
            amount={balanceText(line, part)}
            validity={
              current.isPartner
                ? undefined
                : [label ? translate(label) : '', line.isPrepaid ? line.date : line.payBefore]
            }
            busy={refreshing}
            onPress={() => onOpen(data!)}
          />
        </Tooltip>
        <View style={styles.side} />
      </View>
    );
  };

  return (
    <View style={styles.carousel}>
      <View style={styles.row}>
        <IconButton
          icon="chevronLeft"
          color={colors.onNavy}
          label="PreviousLine"
          disabled={index === 0}
          onPress={() => onSnap(index - 1)}
        />
        <View style={styles.line} aria-live="polite">
          <Text preset="small" color={colors.onNavySoft} numberOfLines={1}>
            {current.plan}
          </Text>
          <View style={styles.number}>
            <Text preset="title" color={colors.onNavy}>
              {current.number}
            </Text>
            {status && (
              <Text
                color={current.statusColor}
                style={[
                  styles.pill,
                  current.status === 'Active' && styles.lit,
                  { borderColor: current.statusColor },
                ]}
              >
                {current.status}
              </Text>
            )}
          </View>
        </View>
        <IconButton
          icon="chevronRight"
          color={colors.onNavy}
          label="NextLine"
          disabled={index === entries.length - 1}
          onPress={() => onSnap(index + 1)}
        />
      </View>
      <Carousel
        label={translate('MobileNumber')}
        chooses
        items={entries}
        itemKey={({ data }) => data!.msisdn}
        renderItem={card}
        index={index}
        onSnap={onSnap}
        share={0.9}
        dotColor={colors.onNavy}
      />
    </View>
  );
}

const styles = StyleSheet.create({
  // The cards reach the edges of the window.
  carousel: { gap: space.m, marginHorizontal: -space.s, paddingBottom: space.xl },
  row: { flexDirection: 'row', alignItems: 'center', paddingHorizontal: space.s },
  line: { flex: 1, alignItems: 'center' },
  number: { flexDirection: 'row', alignItems: 'center', gap: space.s },
  pill: {
    ...fonts.medium,
    fontSize: 12,
    lineHeight: 16,
    paddingHorizontal: space.s,
    paddingVertical: 2,
    borderWidth: 1,
    borderRadius: radius.pill,
    backgroundColor: '#0B1117',
    overflow: 'hidden',
  },
  lit: { backgroundColor: colors.surface },
  card: { flexDirection: 'row', alignItems: 'center' },
  side: { flex: 1, alignItems: 'flex-end', paddingRight: space.s },
});
