import type { ComponentType } from 'react';

import type { SubscriberLine } from '#/api/dashboardApi';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { useParams } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { lineWith } from '#/store/selectors';

/**
 * Makes a screen about the line that it was opened with. `Page` gets the latest data of this line. Without a
 * line the screen shows a notice, and `Page` is not rendered.
 */
export const aboutLine = (Page: ComponentType<{ line: SubscriberLine }>) =>
  function PageAboutLine() {
    const { accountData } = useParams<{ accountData: SubscriberLine }>();
    const translate = useText();
    const line = useAppSelector((state) => lineWith(state, accountData?.msisdn)) ?? accountData;
    if (line) return <Page line={line} />;
    return (
      <Screen header={<Header tx="ChangePlan" />}>
        <EmptyState icon="sim" title={translate('FailedToRetrieveSubscriberProfile')} />
      </Screen>
    );
  };
