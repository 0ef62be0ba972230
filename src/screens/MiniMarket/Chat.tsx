import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type MarketChat, type MarketChatMessage, miniMarketApi } from '#/api/miniMarketApi';
import { once } from '#/api/once';
import { Button, IconButton } from '#/components/Button';
import { GoBackArrowMarket } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { isSignedIn } from '#/store/selectors';
import { grantedAtMarket, made, marketNo, says, Unconfirmed } from '#/utils/answers';
import { dateParser } from '#/utils/dates';
import { pageOf } from '#/utils/marketView';
import { ChatList } from './ChatList';
import { Bubble, MessageField } from './chatPieces';
import { useMessageDraft } from './useMessageDraft';

/** The product, the merchant and the buyer identify a conversation, even before its first message. */
type About = Pick<MarketChat, 'productId' | 'emailSeller' | 'emailBuyer'>;

const isOwn = ({ senderRole }: MarketChatMessage) => senderRole === 1;

/** The messages between the user and a merchant about a product. */
export function Chat() {
  const { messageDetails: about } = useParams<{ messageDetails: About }>();
  const signedIn = useAppSelector(isSignedIn);
  // The list also asks guests to sign in. Without a product, it shows all conversations.
  if (!signedIn || !about?.productId) return <ChatList />;
  return <Conversation about={about} />;
}

function Conversation({ about }: { about: About }) {
  const { productId, emailSeller: merchantEmail = '', emailBuyer = '' } = about;
  const translate = useText();
  const router = useRouter();
  const chatId = useRef<string>(undefined);

  /** What the user has sent since the newest messages were read, newest first. */
  const [sent, setSent] = useState<MarketChatMessage[]>([]);

  const list = usePagedList<MarketChatMessage>(async (page) => {
    const begun = new Date().toISOString();
    if (page === 1) {
      const request = { productId, merchantEmail, buyerEmail: emailBuyer };
      const { chat } = grantedAtMarket(await miniMarketApi.getChatListItem(request), 2124, 2123);
      chatId.current = chat?.slug;
    }
    // The first message begins the conversation.
    if (!chatId.current) return { rows: [], more: false };
    const answer = await miniMarketApi.getChatItems({ chatId: chatId.current, page });
    const found = pageOf(grantedAtMarket(answer, 2113), page);
    // The newest messages now have those that were sent before, perhaps in other words.
    if (page === 1) setSent((now) => now.filter(({ createdAt }) => createdAt > begun));
    return found;
  });
  const rows = [...sent, ...list.rows];
  useListDialog(list, rows.length ? undefined : router.back);
  const draft = useMessageDraft(list.rows.filter(isOwn));

  const [send, sending] = useTask(
    async () => {
      const message = draft.text.trim();
      const request = { message, slug: productId, emailBuyer };
      // After another message, the same words are a new message.
      const counted = { ...request, after: rows[0]?._id };
      const isKnown = list.loaded && !list.failed && !sent.some((one) => one.message === message);
      if (isKnown) draft.follows(list.rows);
      await made(
        once(miniMarketApi.addChatAndChatItem, request, counted),
        (answer) => says(answer, 2107),
        marketNo,
        // If the message has arrived, the list that is read again shows it. Sent once more, it would be another one.
        () => new Unconfirmed(),
      );
      draft.write('');
      const createdAt = new Date().toISOString();
      setSent((before) => [{ _id: createdAt, message, createdAt, senderRole: 1 }, ...before]);
      await list.restart();
    },
    { reload: list.restart },
  );

  return (
    <Screen
      tone="market"
      header={
        <GoBackArrowMarket
          tx="Message"
          right={<IconButton icon="refresh" label="Refresh" onPress={() => void list.restart()} />}
        />
      }
      scroll={false}
      padded={false}
      footer={
        <MessageField
          placeholder={translate('EnterHereMessage')}
          value={draft.text}
          onChangeText={draft.write}
          sending={sending}
          onSend={() => void send()}
        />
      }
    >
      <PagedList
        inverted
        padded
        list={{ ...list, rows }}
        rowKey={({ _id }) => _id}
        renderRow={(message, at, rows) => <Message message={message} before={rows[at + 1]} />}
        empty={<EmptyState icon="chat" title={translate('AskMerchant')} />}
        footer={<Button tx="LoadMore" small preset="plain" onPress={() => void list.loadMore()} />}
      />
    </Screen>
  );
}

const dayOf = (message?: MarketChatMessage) => message && dateParser(message.createdAt);

/** A message. The first message of each day has the date above it. */
function Message({ message, before }: { message: MarketChatMessage; before?: MarketChatMessage }) {
  const day = dayOf(message);
  return (
    <View style={styles.message}>
      {day !== dayOf(before) && (
        <Text preset="tiny" center style={styles.day}>
          {day}
        </Text>
      )}
      <Bubble text={message.message} at={message.createdAt} own={isOwn(message)} />
    </View>
  );
}

const styles = StyleSheet.create({
  message: { gap: space.m },
  day: { paddingTop: space.s },
});
