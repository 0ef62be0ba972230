import { useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { type MarketChat, type MarketChatMessage, miniMarketApi } from '#/api/miniMarketApi';
import { Button, IconButton } from '#/components/Button';
import { GoBackArrowMarket } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { Text } from '#/components/Text';
import { space } from '#/components/theme';
import { confirmed } from '#/hooks/confirmed';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { isSignedIn } from '#/store/selectors';
import { expectCode, orFound } from '#/utils/answers';
import { dateParser } from '#/utils/dates';
import { pageOf } from '#/utils/marketView';
import { ChatList } from './ChatList';
import { Bubble, MessageField } from './chatPieces';

/** The product, the merchant and the buyer identify a conversation, even before its first message. */
type About = Pick<MarketChat, 'productId' | 'emailSeller' | 'emailBuyer'>;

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
  const [text, setText] = useState('');
  const chatId = useRef<string>(undefined);

  const read = async (page: number) => {
    if (page === 1) {
      const request = { productId, merchantEmail, buyerEmail: emailBuyer };
      const { chat } = expectCode(await miniMarketApi.getChatListItem(request), 2124, 2123);
      chatId.current = chat?.slug;
    }
    // The first message begins the conversation.
    if (!chatId.current) return { rows: [], more: false };
    const answer = await miniMarketApi.getChatItems({ chatId: chatId.current, page });
    return pageOf(expectCode(answer, 2113), page);
  };
  const list = usePagedList<MarketChatMessage>(read);

  /** Messages that were sent, and the ids of those that showed before. The market may list them a moment later. */
  const [sent, setSent] = useState<{ message: MarketChatMessage; known: Set<string> }[]>([]);
  const waiting = sent.filter(({ message, known }) => !list.rows.some(isRepeated(message, known)));
  const rows = [...waiting.map(({ message }) => message), ...list.rows];
  useListDialog(list, rows.length ? undefined : router.back);

  const [send, sending] = useTask(async () => {
    const request = { message: text.trim(), slug: productId, emailBuyer };
    const known = new Set(list.rows.map(({ _id }) => _id));
    const message: MarketChatMessage = {
      _id: `sent ${sent.length}`,
      message: request.message,
      createdAt: new Date().toISOString(),
      senderRole: 1,
    };
    await orFound(
      async () => {
        const answer = await confirmed(miniMarketApi.addChatAndChatItem(request), list.restart);
        expectCode(answer, 2107);
      },
      async () => {
        const found = await read(1);
        return found.rows.find(isRepeated(message, known));
      },
    );
    setText('');
    setSent((before) => [{ message, known }, ...before]);
    await list.restart();
  });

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
          value={text}
          onChangeText={setText}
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

/** Finds the market's own record of a message that was sent, among those that did not show before. */
const isRepeated = (sent: MarketChatMessage, known: Set<string>) => (found: MarketChatMessage) =>
  !known.has(found._id) && found.senderRole === sent.senderRole && found.message === sent.message;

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
      <Bubble text={message.message} at={message.createdAt} own={message.senderRole === 1} />
    </View>
  );
}

const styles = StyleSheet.create({
  message: { gap: space.m },
  day: { paddingTop: space.s },
});
