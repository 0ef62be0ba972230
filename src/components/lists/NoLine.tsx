import { useState } from 'react';
import { ActivityIndicator, StyleSheet } from 'react-native';

import { Button } from '#/components/Button';
import { colors, space } from '#/components/theme';
import { AppConfig } from '#/config/appConfig';
import { useRouter } from '#/hooks/navigation';
import { openOutside } from '#/hooks/openOutside';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useText } from '#/hooks/useText';
import { NoLines } from '#/images/Illustrations';
import { pullProfiles } from '#/store/lines';
import { areLinesKnown, hasOtherLines } from '#/store/selectors';
import { EmptyState } from './EmptyState';
import { LoadFailed } from './LoadFailed';

interface Props {
  /** Takes little room, for a page that works without the user's lines, too. */
  small?: boolean;
}

/** Shown in place of content that needs a line. Reads the user's lines, if they aren't known yet. */
export function NoLine({ small }: Props) {
  const translate = useText();
  const router = useRouter();
  const isKnown = useAppSelector(areLinesKnown);
  // If all lines are read and still none can be used here, they belong to a family plan.
  const inFamily = useAppSelector(hasOtherLines);
  const [reading, setReading] = useState(!isKnown);
  const read = async () => {
    setReading(true);
    await pullProfiles();
    setReading(false);
  };
  useOnOpen(() => {
    if (!isKnown) void read();
  });

  if (reading && !isKnown) {
    return (
      <ActivityIndicator
        size={small ? 'small' : 'large'}
        color={colors.accent}
        aria-label={translate('YourLine')}
        style={!small && styles.reading}
      />
    );
  }
  if (small) {
    if (isKnown) return null;
    return <LoadFailed small text={translate('LinesNotRead')} onRetry={read} />;
  }
  if (inFamily) {
    return (
      <EmptyState picture={NoLines} title={translate('OnlyFamilyLines')}>
        <Button preset="soft" tx="ViewAccount" onPress={() => router.open('LineManagement')} />
      </EmptyState>
    );
  }
  const title = isKnown ? 'NoPostpaidAccount' : 'FailedToRetrieveSubscriberProfile';
  return (
    <EmptyState picture={NoLines} title={translate(title)}>
      {isKnown ? (
        <Button
          tx="subscribeKestrelPlan"
          onPress={() => openOutside(AppConfig.tarvoSubcriberUrl)}
        />
      ) : (
        <Button preset="soft" tx="Retry" onPress={read} />
      )}
    </EmptyState>
  );
}

const styles = StyleSheet.create({ reading: { padding: space.xxl * 3 } });
