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
import { currentUser, hasOtherLines } from '#/store/selectors';
import { EmptyState } from './EmptyState';
import { LoadFailed } from './LoadFailed';

interface Props {
  /** Takes little room, for a page that works without the user's lines, too. */
  small?: boolean;
}

/** Shown in place of content that needs a line. Reads the lines of the user, if the user is a subscriber. */
export function NoLine({ small }: Props) {
  const translate = useText();
  const router = useRouter();
  const reading = useAppSelector((state) => state.root.loadingProfiles);
  const isSubscriber = useAppSelector((state) => currentUser(state)?.isTarvoUser !== false);
  // If all lines are read and still none can be used here, they belong to a family plan.
  const inFamily = useAppSelector(hasOtherLines);
  const [hasAsked, setAsked] = useState(!isSubscriber);
  useOnOpen(async () => {
    if (isSubscriber) await pullProfiles();
    setAsked(true);
  });

  if (reading || !hasAsked) {
    return (
      <ActivityIndicator
        size={small ? 'small' : 'large'}
        color={colors.accent}
        aria-label={translate('YourLine')}
        style={!small && styles.reading}
      />
    );
  }
  if (small) return <LoadFailed small text={translate('LinesNotRead')} onRetry={pullProfiles} />;
  if (isSubscriber && inFamily) {
    return (
      <EmptyState picture={NoLines} title={translate('OnlyFamilyLines')}>
        <Button preset="soft" tx="ViewAccount" onPress={() => router.open('LineManagement')} />
      </EmptyState>
    );
  }
  const title = isSubscriber ? 'FailedToRetrieveSubscriberProfile' : 'NoPostpaidAccount';
  return (
    <EmptyState picture={NoLines} title={translate(title)}>
      {isSubscriber ? (
        <Button preset="soft" tx="Retry" onPress={pullProfiles} />
      ) : (
        <Button
          tx="subscribeKestrelPlan"
          onPress={() => openOutside(AppConfig.tarvoSubcriberUrl)}
        />
      )}
    </EmptyState>
  );
}

const styles = StyleSheet.create({ reading: { padding: space.xxl * 3 } });
