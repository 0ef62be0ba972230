import { useState } from 'react';

import { type AutoDebitCard, lineApi } from '#/api/lineApi';
import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { Text } from '#/components/Text';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAskedNumber } from '#/hooks/useAskedNumber';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { NoCards } from '#/images/Illustrations';
import { accepted, made } from '#/utils/answers';
import { BoundCard } from './BoundCard';
import { isCardBound } from './isCardBound';
import { Panel } from './Panel';

interface Known {
  isBound?: boolean;
  /** Null when the service returns no card. */
  card?: AutoDebitCard | null;
}

/** The card that pays a postpaid line's bills automatically. The user can stop this, or add a card. */
export function AutoDebit() {
  const translate = useText();
  const router = useRouter();
  const succeed = useSuccess();
  const { isAutoDebit } = useParams<{ isAutoDebit: boolean }>();
  const msisdn = String(useAskedNumber());
  const [{ isBound, card }, setKnown] = useState<Known>({ isBound: isAutoDebit });
  const [stage, setStage] = useState<'asking' | 'ended'>();

  const [read, reading] = useTask(
    async () => {
      const answer = await lineApi.autoDebitSubscriberInfo({ msisdn });
      const isFound = isCardBound(answer);
      accepted(answer, isFound !== undefined);
      setKnown({
        isBound: isFound,
        card: isFound ? (answer.data?.AutoDebitSubscriberInfoResult ?? null) : undefined,
      });
      // Closes the question, which would otherwise show again for the next card.
      if (!isFound) setStage((now) => (now === 'asking' ? undefined : now));
    },
    { reads: true, leave: () => isBound === undefined && router.back() },
  );
  useOnFocus(read);

  const finish = () => {
    setKnown({ isBound: false });
    setStage(undefined);
  };
  const ended = `${translate('CancelAutoDebitSuccess1')}\n${translate('CancelAutoDebitSuccess2')}`;

  const [unbind, unbinding] = useTask(
    async () => {
      await made(lineApi.autoDebitUnbind({ msisdn }));
      if (router.isInFront()) return setStage('ended');
      finish();
      void succeed({ words: ended });
    },
    { reload: read },
  );

  if (stage === 'ended') {
    return (
      <Panel look="success" title={ended}>
        <Button tx="Done" onPress={finish} />
      </Panel>
    );
  }
  if (stage && isBound) {
    return (
      <Panel
        look="warning"
        title={`${translate('CancelAutoDebit')}\n${translate('AutoDebitService')}`}
        text={`${translate('AutoDebitProceedCancel1')}\n${translate('AutoDebitProceedCancel2')}`}
        busy={unbinding || reading}
      >
        <Button tx="Confirm" preset="danger" onPress={unbind} />
        <Button tx="Cancel" preset="secondary" onPress={() => setStage(undefined)} />
      </Panel>
    );
  }

  const end = <Button tx="CancelAutoDebit" preset="danger" onPress={() => setStage('asking')} />;
  const begin = (
    <Button tx="AddNewCard" onPress={() => router.open('AutoDebitTermCondition', { msisdn })} />
  );
  return (
    <Screen
      header={<Header tx="AutoDebit" />}
      busy={reading}
      footer={isBound ? card && end : isBound === false && begin}
    >
      {isBound && card && (
        <>
          <BoundCard {...card} />
          <Text preset="small" center>
            {msisdn}
          </Text>
        </>
      )}
      {isBound && card === null && (
        <EmptyState icon="card" title={translate('AutoDebitActivated')} text={msisdn} />
      )}
      {isBound === false && (
        <EmptyState
          picture={NoCards}
          title={translate('RequireCardProceed')}
          text={translate('RequireCardBeforeProceed')}
        />
      )}
    </Screen>
  );
}
