import { StyleSheet, View } from 'react-native';

import { type MarketChat, miniMarketApi } from '#/api/miniMarketApi';
import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { SignInGate } from '#/components/frames/SignInGate';
import { EmptyState } from '#/components/lists/EmptyState';
import { ListScreen } from '#/components/lists/ListScreen';
import { Picture } from '#/components/pictures/Picture';
import { Text } from '#/components/Text';
import { radius, space } from '#/components/theme';
import { useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useFreshList, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { isSignedIn } from '#/store/selectors';
import { grantedAtMarket } from '#/utils/answers';
import { dateParser } from '#/utils/dates';
import { marketPicture, pageOf } from '#/utils/marketView';

export const ChatList = () =>
  useAppSelector(isSignedIn) ? (
    <OwnChats />
  ) : (
    <SignInGate tx="Message" what="your messages" marker="ChatList" back market />
  );

/** The user's conversations with merchants, the latest first. */
function OwnChats() {
  const translate = useText();
  const router = useRouter();
  const list = usePagedList(async (page) =>
    pageOf(grantedAtMarket(await miniMarketApi.getBuyerChats({ page }), 2103), page),
  );
  useListDialog(list, router.back);
  useFreshList(list);

  return (
    <ListScreen
      tone="market"
      header={<Header band="none" title="Message" back={() => router.replace('main')} />}
      list={list}
      rowKey={({ slug }) => slug}
      row={(chat) => <ChatRow chat={chat} />}
      empty={
        <EmptyState
          icon="chat"
          title={translate('EmptyMessages')}
          text={translate('EmptyMessagesText')}
        />
      }
    />
  );
}

function ChatRow({ chat }: { chat: MarketChat }) {
  const router = useRouter();
  const { displayNameSeller = '', productName = '', imageProduct, updatedAt } = chat;
  return (
    <Card onPress={() => router.open('Chat', { messageDetails: chat })} style={styles.row}>
      <View style={styles.texts}>
        <Text preset="heading" numberOfLines={2}>
          {displayNameSeller}
        </Text>
        <Text numberOfLines={1}>{productName}</Text>
      </View>
      <View style={styles.side}>
        <Text preset="tiny">{updatedAt && dateParser(updatedAt, 'MM/DD/YYYY hh:mm')}</Text>
        <Picture
          source={marketPicture(imageProduct?.at(-1)?.src)}
          otherwise="cart"
          style={styles.picture}
        />
      </View>
    </Card>
  );
}

const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'flex-end', padding: space.m },
  texts: { flex: 1, gap: space.xs, paddingBottom: space.xs },
  side: { alignItems: 'flex-end', gap: space.xs },
  picture: { width: 48, height: 48, borderRadius: radius.s },
});
