import { type ReactNode, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import type { ServiceTile } from '#/api/superAppApi';
import { Button } from '#/components/Button';
import { Overlay } from '#/components/dialogs/Overlay';
import { Icon } from '#/components/pictures/Icon';
import { Text } from '#/components/Text';
import { colors, radius, space } from '#/components/theme';
import type { TextKey } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import { storage } from '#/store/storage';
import { ServiceTiles } from './ServiceTiles';
import { WalletPointsCard } from './WalletPointsCard';

/** Which part of the home a step explains. */
type Part =
  'wallet' | 'points' | 'services' | 'mobile' | 'Profile' | 'Notification' | 'Activity' | 'Home';

const steps: { part: Part; title?: string; tx?: TextKey; text: string }[] = [
  { part: 'wallet', tx: 'EWalletBalance', text: 'Check your current E-Wallet Balance here' },
  { part: 'points', tx: 'ZUNO', text: 'Collect Zuno Points in exchange for goodies!' },
  {
    part: 'services',
    title: 'Micro-services',
    text: 'Check out the various service offerings we provide!',
  },
  {
    part: 'mobile',
    title: 'Tarvo Mobile',
    text: 'Review your mobile plan and manage your account here!',
  },
  {
    part: 'Profile',
    title: 'Profile Tab',
    text: 'Tap ‘Profile’ to view your profile and manage your mobile plan',
  },
  {
    part: 'Notification',
    title: 'Notification Tab',
    text: 'Tap ‘Notification’ to check out our latest promotion, offers & events',
  },
  { part: 'Activity', title: 'Activity Tab', text: 'Tap ‘Activity’ to review your transactions' },
  { part: 'Home', title: 'Home Tab', text: 'To return to the home page, tap ‘Home’' },
];

const mobile: ServiceTile = { title: 'Orvia Mobile', icon: '', route: '' };

const tabs: [name: Part, icon: IconName][] = [
  ['Home', 'home'],
  ['Activity', 'activity'],
  ['Notification', 'bell'],
  ['Profile', 'person'],
];

/** The tour for new users. It starts at each visit until the user has finished or skipped it. */
export function useHomeTour() {
  /** The current step, counted from 1. When the tour is closed, 0. */
  const [step, setStep] = useState(0);
  return {
    step,
    async begin() {
      const finished = await storage.read('walkThrough');
      // A tour that is open already goes on.
      if (!finished || finished === 'null') setStep((now) => now || 1);
    },
    go(next: number) {
      const goesOn = next >= 1 && next <= steps.length;
      setStep(goesOn ? next : 0);
      if (!goesOn) void storage.write('walkThrough', '-1');
    },
  };
}

interface Props {
  tour: ReturnType<typeof useHomeTour>;
  tiles: ServiceTile[];
}

export function HomeWalkthrough({ tour, tiles }: Props) {
  const { step, go } = tour;
  const { top, bottom } = useSafeAreaInsets();
  const current = steps[step - 1];
  if (!current) return null;

  const { part, title, tx, text } = current;
  const isTab = step > 4;
  const copies: Partial<Record<Part, ReactNode>> = {
    wallet: <WalletPointsCard lit="wallet" wallet="RM 0.00" points="0" />,
    points: <WalletPointsCard lit="points" wallet="RM 0.00" points="0" />,
    services: (
      <View style={styles.tiles}>
        <ServiceTiles tiles={tiles} />
      </View>
    ),
    mobile: (
      <View style={styles.tiles}>
        <ServiceTiles tiles={[tiles.find(({ title }) => title === mobile.title) ?? mobile]} />
      </View>
    ),
  };

  return (
    <Overlay open>
      <View
        style={[styles.window, isTab ? styles.low : { paddingTop: top + (step > 2 ? 152 : 56) }]}
      >
        {!isTab && (
          <View aria-hidden style={styles.copy}>
            {copies[part]}
          </View>
        )}
        <WalkthroughCard step={step} onStep={go}>
          <Text tx={tx} preset="heading">
            {title}
          </Text>
          <Text color={colors.inkSoft}>{text}</Text>
        </WalkthroughCard>
        {isTab && <WalkthroughTabBar lit={part} inset={bottom} />}
      </View>
    </Overlay>
  );
}

interface CardProps {
  step: number;
  onStep: (step: number) => void;
  children: ReactNode;
}

const WalkthroughCard = ({ step, onStep, children }: CardProps) => (
  <View role="dialog" aria-label={`${step}/${steps.length}`} style={styles.card}>
    <Text preset="label" style={styles.count}>{`${step}/${steps.length}`}</Text>
    {children}
    <View style={styles.buttons}>
      <Button text="Skip" small preset="plain" onPress={() => onStep(0)} style={styles.skip} />
      {step > 1 && (
        <Button text="Prev" small preset="soft" icon="arrowLeft" onPress={() => onStep(step - 1)} />
      )}
      <Button text="Next" small icon="arrowRight" onPress={() => onStep(step + 1)} />
    </View>
  </View>
);

const WalkthroughTabBar = ({ lit, inset }: { lit: Part; inset: number }) => (
  <View aria-hidden style={[styles.bar, { paddingBottom: inset }]}>
    {tabs.map(([name, icon]) => {
      const ink = name === lit ? colors.onNavy : '#7F8B98';
      return (
        <View key={name} style={styles.tab}>
          <Icon name={icon} color={ink} />
          <Text preset="tiny" color={ink} maxFontSizeMultiplier={1.3}>
            {name}
          </Text>
        </View>
      );
    })}
  </View>
);

const styles = StyleSheet.create({
  window: { ...StyleSheet.absoluteFill, gap: space.l, pointerEvents: 'box-none' },
  low: { justifyContent: 'flex-end' },
  // Each copy covers the part of the home screen that it shows.
  copy: {
    paddingVertical: space.m,
    backgroundColor: colors.surface,
    pointerEvents: 'none',
  },
  tiles: { flexDirection: 'row', justifyContent: 'space-between', paddingHorizontal: space.s },
  card: {
    marginHorizontal: space.l,
    padding: space.l,
    gap: space.s,
    borderRadius: radius.l,
    backgroundColor: colors.surface,
  },
  count: { position: 'absolute', top: space.l, right: space.l },
  buttons: { flexDirection: 'row', gap: space.s, marginTop: space.s },
  skip: { marginRight: 'auto', paddingHorizontal: 0 },
  bar: {
    flexDirection: 'row',
    borderTopLeftRadius: 20,
    borderTopRightRadius: 20,
    backgroundColor: '#12161F',
  },
  tab: { flex: 1, minHeight: 62, alignItems: 'center', justifyContent: 'center', gap: 4 },
});
