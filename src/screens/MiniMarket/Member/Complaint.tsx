import type { ApiAnswer } from '#/api/client';
import { type ComplaintReply, miniMarketApi } from '#/api/miniMarketApi';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { useParams } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { findRow, useFreshList, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { currentUser } from '#/store/selectors';
import { grantedAtMarket, made, marketNo, Refusal, Unconfirmed } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { marketRefusal } from '#/utils/messages';
import { Bubble, MessageField } from '../chatPieces';
import { useMessageDraft } from '../useMessageDraft';
import { Complaints } from './Complaints';

interface Params {
  complainId: string;
  /** The purchase that the complaint is about. */
  transactionId: string;
}

/** The messages between the buyer and the merchant about a complaint. */
export function Complaint() {
  const { complainId, transactionId } = useParams<Params>();
  // A link may open the page without the ids.
  if (!complainId || !transactionId) return <Complaints />;
  return <Thread complainId={complainId} transactionId={transactionId} />;
}

function Thread({ complainId, transactionId }: Params) {
  const translate = useText();
  const email = useAppSelector(currentUser)?.email;

  const read = async (page: number) =>
    pageOf(grantedAtMarket(await miniMarketApi.getComplainReply({ complainId, page }), 1815), page);
  const list = usePagedList(read);
  useListDialog(list);
  useFreshList(list);
  const isOwn = ({ addedBy }: ComplaintReply) => addedBy === email;
  const draft = useMessageDraft(
    list.rows.filter(isOwn).map((reply) => ({ ...reply, message: reply.complainMessage })),
  );

  const readReplies = async () => {
    const replies: ComplaintReply[] = [];
    // No reply is the one meant, so this goes through all pages.
    await findRow(read, (reply) => {
      replies.push(reply);
      return false;
    });
    return replies;
  };
  const [send, sending] = useTask(
    async () => {
      const before = await readReplies();
      draft.follows(before);
      const request = { transactionId, complainMessage: draft.text.trim() };
      const isRead = ({ status }: ApiAnswer) => !(Number(status) >= 400);
      const answer = await made(miniMarketApi.replyComplain(request), isRead, marketNo);
      // The market has no fixed code for a success, so the conversation tells.
      const now = await readReplies().catch(() => {
        throw new Unconfirmed();
      });
      if (now.length <= before.length) throw new Refusal(marketRefusal(answer));
      draft.write('');
      await list.restart();
    },
    { reload: list.restart },
  );

  return (
    <Screen
      tone="market"
      header={<Header band="none" tx="ComplainDetail" />}
      scroll={false}
      padded={false}
      footer={
        <MessageField
          placeholder="Write a message..."
          value={draft.text}
          onChangeText={draft.write}
          sending={sending}
          onSend={() => void send()}
        />
      }
    >
      <PagedList
        padded
        list={list}
        rowKey={({ createdAt }, at) => `${createdAt} ${at}`}
        renderRow={(reply) => (
          <Bubble text={reply.complainMessage} at={reply.createdAt} own={isOwn(reply)} />
        )}
        empty={
          <EmptyState
            icon="chat"
            title={translate('NoComplaintMessage')}
            text={translate('WriteToMerchant')}
          />
        }
      />
    </Screen>
  );
}
