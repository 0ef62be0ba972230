import { StyleSheet, View } from 'react-native';

import { Touchable } from '#/components/Button';
import { Card } from '#/components/Card';
import { Screen } from '#/components/frames/Screen';
import { IconDisc } from '#/components/pictures/IconDisc';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { radius, space, tones } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useNarrow } from '#/hooks/useNarrow';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useOnOpen } from '#/hooks/useOnOpen';
import type { IconName } from '#/images/icons';
import { refreshPerson } from '#/store/person';
import { isSignedIn } from '#/store/selectors';
import { openLifestyle } from '#/store/session';
import { MarketProfileHeader } from '../MiniMarket/Member/MarketProfileHeader';

const { accentSoft, surface } = tones.market;

type Entry = [label: string, route: RouteName, icon: IconName];

const own: Entry[] = [
  ['Account', 'Account', 'contacts'],
  ['Activity', 'Activity', 'activity'],
];
const prepaid: Entry[] = [
  ['Top Up', 'Prepaid', 'phone'],
  ['Data Package', 'DataPackage', 'data'],
];
const bills: Entry[] = [
  ['Postpaid', 'Postpaid', 'bill'],
  ['Broadband', 'Internet', 'wifi'],
  ['Water', 'Water', 'water'],
  ['Electricity', 'Electricity', 'electricity'],
  ['Entertainment', 'Astro', 'tv'],
  ['Council', 'Council', 'bank'],
];

/** The menu of household bills and of reloads at other providers. */
export function LifestyleMenu() {
  const router = useRouter();
  const signedIn = useAppSelector(isSignedIn);

  useOnOpen(() => {
    if (signedIn) void openLifestyle();
    else router.open('SuperAppLoginScreen', { myKestrel: 'from' });
  });
  useOnFocus(() => void refreshPerson());

  return (
    <Screen tone="market" header={<MarketProfileHeader back />}>
      <View style={styles.group}>
        <Entries title="Lifestyle" entries={own} ground={surface} />
        <Card>
          <Entries title="Prepaid" entries={prepaid} />
        </Card>
        <Card>
          <Entries title="Bill" entries={bills} />
        </Card>
      </View>
    </Screen>
  );
}

interface EntriesProps {
  title: string;
  entries: Entry[];
  /** The background of the icons, if it isn't the usual one. */
  ground?: string;
}

function Entries({ title, entries, ground }: EntriesProps) {
  const router = useRouter();
  const isNarrow = useNarrow();
  return (
    <>
      <SectionTitle>{title}</SectionTitle>
      <View style={styles.entries}>
        {entries.map(([label, route, icon]) => (
          <Touchable
            key={route}
            onPress={() => router.open(route, {})}
            style={[styles.entry, isNarrow && styles.wide]}
          >
            <IconDisc name={icon} size={48} ground={ground} />
            <Text
              preset="small"
              center
              // A long word gets smaller letters and does not break.
              numberOfLines={label.split(' ').length}
              adjustsFontSizeToFit
            >
              {label}
            </Text>
          </Touchable>
        ))}
      </View>
    </>
  );
}

const styles = StyleSheet.create({
  group: {
    gap: space.m,
    padding: space.l,
    borderRadius: radius.xl,
    backgroundColor: accentSoft,
  },
  entries: { flexDirection: 'row', flexWrap: 'wrap', rowGap: space.l },
  entry: { width: '33.3%', alignItems: 'center', gap: space.xs },
  wide: { width: '50%' },
});
