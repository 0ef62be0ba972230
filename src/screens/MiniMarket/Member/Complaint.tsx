import { useState } from 'react';

import { miniMarketApi } from '#/api/miniMarketApi';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { confirmed } from '#/hooks/confirmed';
import { useParams } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { findRow, useFreshList, useListDialog, usePagedList } from '#/hooks/usePagedList';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { currentUser } from '#/store/selectors';
import { expectCode, orFound } from '#/utils/answers';
import { pageOf } from '#/utils/marketView';
import { Bubble, MessageField } from '../chatPieces';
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
  const [text, setText] = useState('');

  const read = async (page: number) =>
    pageOf(expectCode(await miniMarketApi.getComplainReply({ complainId, page }), 1815), page);
  const list = usePagedList(read);
  useListDialog(list);
  useFreshList(list);

  const [send, sending] = useTask(async () => {
    const request = { transactionId, complainMessage: text.trim() };
    const known = new Set(list.rows.map(({ _id }) => _id));
    await orFound(
      async () =>
        expectCode(await confirmed(miniMarketApi.replyComplain(request), list.restart), 1803),
      () =>
        findRow(
          read,
          ({ _id, addedBy, complainMessage }) =>
            !known.has(_id) && addedBy === email && complainMessage === request.complainMessage,
        ),
    );
    setText('');
    await list.restart();
  });

  return (
    <Screen
      tone="market"
      header={<Header band="none" tx="ComplainDetail" />}
      scroll={false}
      padded={false}
      footer={
        <MessageField
          placeholder="Write a message..."
          value={text}
          onChangeText={setText}
          sending={sending}
          onSend={() => void send()}
        />
      }
    >
      <PagedList
        padded
        list={list}
        rowKey={({ _id, createdAt }, at) => _id ?? `${createdAt} ${at}`}
        renderRow={({ addedBy, complainMessage, createdAt }) => (
          <Bubble text={complainMessage} at={createdAt} own={addedBy === email} />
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
