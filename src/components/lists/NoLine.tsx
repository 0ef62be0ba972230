import { Button } from '#/components/Button';
import { AppConfig } from '#/config/appConfig';
import { openOutside } from '#/hooks/openOutside';
import { useAppSelector } from '#/hooks/store';
import { useText } from '#/hooks/useText';
import { NoLines } from '#/images/Illustrations';
import { pullProfiles } from '#/store/lines';
import { currentUser } from '#/store/selectors';
import { EmptyState } from './EmptyState';

/** Stands where a line is needed: the person has none, or their lines could not be read. */
export function NoLine() {
  const translate = useText();
  const reading = useAppSelector((state) => state.root.loadingProfiles);
  const isSubscriber = useAppSelector((state) => currentUser(state)?.isTarvoUser !== false);
  const title = isSubscriber ? 'FailedToRetrieveSubscriberProfile' : 'NoPostpaidAccount';
  return (
    <EmptyState picture={NoLines} title={translate(title)}>
      {isSubscriber ? (
        <Button preset="soft" tx="Retry" disabled={reading} onPress={pullProfiles} />
      ) : (
        <Button
          tx="subscribeKestrelPlan"
          onPress={() => openOutside(AppConfig.tarvoSubcriberUrl)}
        />
      )}
    </EmptyState>
  );
}
