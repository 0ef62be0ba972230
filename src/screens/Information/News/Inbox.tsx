import { useState } from 'react';

import type { InboxMessage } from '#/api/dashboardApi';
import { Button } from '#/components/Button';
import { ActionSheet } from '#/components/dialogs/ActionSheet';
import { Chips } from '#/components/fields/Chips';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { NoLine } from '#/components/lists/NoLine';
import { PagedList } from '#/components/lists/PagedList';
import { ThemePalette } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useOnFocus } from '#/hooks/useOnFocus';
import { useText } from '#/hooks/useText';
import { EmptyInboxIllustration } from '#/images/Illustrations';
import { root } from '#/store/actions';
import { selectLine } from '#/store/lines';
import { areLinesKnown, ownLine, selectedLine } from '#/store/selectors';
import { ask } from '#/utils/dialog';
import { InboxHead, type InboxTab } from './InboxHead';
import { MessageRow } from './MessageRow';
import { NewsPromotionList } from './NewsPromotionList';
import { useInbox } from './useInbox';

/** The operator's messages to the user's lines, and a second tab with the news. */
export function Inbox() {
  const translate = useText();
  const router = useRouter();
  const dispatch = useAppDispatch();
  const badge = useAppSelector((state) => state.root.messageCounter);
  const profiles = useAppSelector((state) => state.root.lineNumberProfile);
  const selected = useAppSelector((state) => selectedLine(state) ?? ownLine(state));
  const line = selected?.msisdn ?? '';
  const isLineUnread = !useAppSelector(areLinesKnown) && !line;

  const [tab, setTab] = useState<InboxTab>('Inbox');
  const [menuOpen, setMenuOpen] = useState(false);
  /** The ids of the ticked messages. Undefined while a tap opens a message instead of ticking it. */
  const [ticked, setTicked] = useState<string[]>();
  const inbox = useInbox(line);

  useOnFocus(() => {
    setTicked(undefined);
    if (badge > 0) dispatch(root.updateMessageCounters(0));
  });

  const choose = (number: string) => {
    setTicked(undefined);
    if (number === line) void inbox.list.restart();
    else selectLine(profiles.find(({ data }) => data?.msisdn === number));
  };

  const press = (item: InboxMessage, messageInboxIndex: number) => {
    const { id } = item;
    if (!ticked) {
      const onReadMessage = () => inbox.noteRead(item);
      router.open('Message', { id: undefined, item, messageInboxIndex, onReadMessage });
    } else if (ticked.includes(id)) setTicked(ticked.filter((other) => other !== id));
    else setTicked([...ticked, id]);
  };

  const act = (work: (ids: string[]) => Promise<void>) => () => {
    setTicked(undefined);
    void work(ticked ?? []);
  };
  const remove = async () => {
    const sure = await ask({
      kind: 'warning',
      title: translate('ConfirmDelete'),
      text: translate('ConfirmDeleteMessage'),
      buttons: [translate('Delete'), translate('Cancel')],
    });
    if (sure === 0) act(inbox.remove)();
  };

  const withTicked = [
    { title: translate('MarkedAsRead'), icon: 'mail', onPress: act(inbox.markRead) },
    { title: translate('Delete'), icon: 'trash', onPress: () => void remove() },
  ] as const;

  return (
    <Screen
      header={<InboxHead tab={tab} onChange={setTab} onMenu={() => setMenuOpen(true)} />}
      scroll={false}
      padded={false}
      busy={inbox.changing}
    >
      {tab === 'NewsPromo' ? (
        <NewsPromotionList />
      ) : (
        <>
          <Chips
            label={translate('LineAccount')}
            options={profiles.flatMap(({ data }) => {
              if (!data) return [];
              const { msisdn } = data;
              const news = inbox.hasNew(msisdn) ? translate('NewMessage') : undefined;
              return { value: msisdn, label: msisdn, news };
            })}
            value={line}
            color={ThemePalette.tabColors[selected?.addInfo?.plan === 'PREPAID' ? 1 : 0]}
            onPress={choose}
          />
          <PagedList
            list={inbox.list}
            rowKey={({ id }) => String(id)}
            renderRow={(item, at) => (
              <MessageRow
                message={item.message_detail}
                isNew={inbox.isNew(item)}
                ticked={ticked?.includes(item.id)}
                onPress={() => press(item, at)}
                onLongPress={() => setTicked(ticked ? undefined : [])}
              />
            )}
            empty={
              isLineUnread ? (
                <NoLine small />
              ) : (
                <EmptyState
                  picture={EmptyInboxIllustration}
                  title={translate('Youdonthaveoneyet')}
                  text={translate('inboxEmptyMessage')}
                />
              )
            }
            footer={
              <Button tx="LoadMore" preset="plain" onPress={() => void inbox.list.loadMore()} />
            }
            ended="ReachedEnd"
          />
        </>
      )}
      <ActionSheet
        open={menuOpen}
        title={translate('NotificationCenter')}
        onClose={() => setMenuOpen(false)}
        actions={[
          { title: translate('MarkedAllAsRead'), icon: 'check', onPress: act(inbox.markAllRead) },
          ...(ticked?.length ? withTicked : []),
        ]}
      />
    </Screen>
  );
}
