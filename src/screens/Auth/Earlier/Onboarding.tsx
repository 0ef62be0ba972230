import { useState } from 'react';

import { Button } from '#/components/Button';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { introPictures } from '#/images/IntroPictures';
import { PageDots } from '../../Start/PageDots';

const slides = [
  ['s1', 'Welcome'],
  ['s2', 'MakeTransactions', 'MakeTransactionsLabel'],
  ['s3', 'MobileData', 'MobileDataLabel'],
  ['s4', 'LineManagement', 'LineManagementLabel'],
  ['s5', 'Notification', 'NotificationLabel'],
  ['s6', 'MoreFeatures', 'MoreFeaturesLabel'],
] as const;

/** Six slides that end in the choice of a PIN. */
export function Onboarding() {
  const router = useRouter();
  const translate = useText();
  const hasPin = useAppSelector((state) => !!state.auth.login?.user.has_pin);
  const [index, setIndex] = useState(0);
  const [picture, title, label] = slides[index]!;
  const Picture = introPictures[picture];
  const last = index === slides.length - 1;

  const leave = () => (hasPin ? router.open('SuperMain') : router.open('PIN', { setPIN: true }));

  return (
    <Screen
      background={colors.navy}
      footer={
        <>
          <Button
            tx={index === 0 ? 'Intro' : last ? 'GetStart' : 'Next'}
            onPress={last ? leave : () => setIndex(index + 1)}
          />
          {index === 0 && <Button preset="secondary" tx="SkipIt" onPress={leave} />}
        </>
      }
    >
      <Picture width={280} height={300} />
      <Text preset="display" role="heading" color={colors.onNavy}>
        {translate(title).replace(',', '').trim().toUpperCase()}
      </Text>
      {label && <Text tx={label} color={colors.onNavySoft} />}
      {index > 0 && <PageDots count={slides.length} index={index} />}
    </Screen>
  );
}
