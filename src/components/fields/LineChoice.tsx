import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Carousel } from '#/components/lists/Carousel';
import { space } from '#/components/theme';
import { useText } from '#/hooks/useText';
import { sameNumber } from '#/utils/values';

interface Props {
  lines: SubscriberLine[];
  value?: SubscriberLine;
  onChange: (line: SubscriberLine) => void;
  renderCard: (line: SubscriberLine) => ReactNode;
}

/** The user's lines as cards. The card in view is the chosen line. */
export function LineChoice({ lines, value, onChange, renderCard }: Props) {
  const translate = useText();
  const at = lines.findIndex(({ msisdn }) => sameNumber(msisdn, value?.msisdn));
  return (
    <View style={styles.wide}>
      <Carousel
        label={translate('LineAccount')}
        chooses
        items={lines}
        itemKey={({ msisdn }) => msisdn}
        renderItem={renderCard}
        index={Math.max(0, at)}
        onSnap={(next) => lines[next] && onChange(lines[next])}
        inset={lines.length > 1 ? 21 : space.l}
        gap={space.s}
      />
    </View>
  );
}

// As wide as the screen, so that the cards beside the chosen one show.
const styles = StyleSheet.create({ wide: { marginHorizontal: -space.l } });
