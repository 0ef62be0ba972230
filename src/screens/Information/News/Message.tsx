import { useEffect, useEffectEvent, useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { dashboardApi, type InboxMessage } from '#/api/dashboardApi';
import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors, space } from '#/components/theme';
import { segment } from '#/config/topUpSegments';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useRecord } from '#/hooks/useRecord';
import { mainNumber, ownLine } from '#/store/selectors';
import { Refusal } from '#/utils/answers';
import { dateParser } from '#/utils/dates';
import { hasCode, isYes } from '#/utils/values';

/** The part of the top-up page that a message is about, by the number of the message's template. */
const ways = [
  {
    templates: [10202, 10203, 10301, 10302, 10303, 10304],
    params: { subRoute: segment.payBill, paymentValue: true },
  },
  { templates: [1860, 1861, 1862, 8902, 10401, 10402], params: { subRoute: segment.seasonPass } },
];

interface Params {
  /** The message's id, for an opener that doesn't have the message itself. */
  id: string;
  /** The message's entry in the inbox, and the entry's position there. */
  item: InboxMessage;
  messageInboxIndex: number;
  /** Called when the page closes, if the message was marked as read here. */
  onReadMessage: (read: { msisdn: string; messageInboxIndex: number }) => void;
}

/** A message to one of the user's lines. */
export function Message() {
  const { id, item, messageInboxIndex = 0, onReadMessage } = useParams<Params>();
  if (id == null && item?.message_detail) {
    const tellInbox = () => onReadMessage?.({ msisdn: item.msisdn, messageInboxIndex });
    return <Letter entry={item} onRead={tellInbox} />;
  }
  return <Letter id={id} />;
}

function Letter({
  id = '',
  entry,
  onRead,
}: {
  id?: string;
  entry?: InboxMessage;
  onRead?: () => void;
}) {
  const router = useRouter();
  const language = useAppSelector((state) => state.root.locale);
  const main = useAppSelector((state) => ownLine(state)?.msisdn ?? mainNumber(state));
  const hasMarked = useRef(false);

  /** Runs in the background. A failure can be ignored. */
  const markRead = async (msisdn: string, message_id: string) => {
    const answer = await dashboardApi
      .InboxMessageMarkAsReadSpecific({ msisdn, message_id })
      .catch(() => undefined);
    hasMarked.current = hasCode(answer?.code, 9006) && isYes(answer?.status);
  };

  const read = async () => {
    if (entry) {
      if (entry.is_read !== 1) void markRead(entry.msisdn, entry.message_detail.id);
      return entry.message_detail;
    }
    const answer = await dashboardApi.showInboxMessage({ id, language });
    const { code, status, message, message_extra, data } = answer;
    if (!code) throw new Error();
    if (!hasCode(code, 9004) || !isYes(status) || !data) {
      const extra = message_extra?.message ? ['message_extra', message_extra.message] : [];
      // A push message without an id leads here with the id 0, which no message has. The codes would help nobody.
      throw new Refusal(
        Number(id) === 0 && message
          ? String(message)
          : ['ErrorCode', code, message, ...extra].join(':'),
      );
    }
    void markRead(String(main), id);
    return data;
  };
  const { record, loading } = useRecord(read);
  const letter = record ?? entry?.message_detail;

  const tellInbox = useEffectEvent(() => hasMarked.current && onRead?.());
  useEffect(() => () => void tellInbox(), []);

  const way = ways.find(({ templates }) => letter && templates.includes(letter.sms_id!));
  return (
    <Screen
      header={<Header band="none" />}
      busy={loading}
      footer={
        way && (
          <Button
            tx="TakeMeThere"
            icon="arrowRight"
            onPress={() => router.open('TopUp', way.params)}
          />
        )
      }
    >
      {letter && (
        <>
          <View style={styles.head}>
            <Text preset="title" role="heading">
              {letter.title}
            </Text>
            <Text preset="small">{dateParser(letter.created_at, 'DD MMM YYYY HH:mm')}</Text>
          </View>
          <View style={styles.rule} />
          <Text style={styles.body}>{letter.message}</Text>
        </>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({
  head: { gap: space.xs },
  rule: { height: 1, backgroundColor: colors.line },
  body: { fontSize: 16, lineHeight: 24, textAlign: 'justify' },
});
