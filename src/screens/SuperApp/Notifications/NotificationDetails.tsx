import { StyleSheet, View } from 'react-native';

import type { AppNotification } from '#/api/notificationApi';
import { Card } from '#/components/Card';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useParams } from '#/hooks/navigation';
import { findRow } from '#/hooks/usePagedList';
import { useRecord } from '#/hooks/useRecord';
import { translate } from '#/i18n/i18n';
import { Refusal } from '#/utils/answers';
import { dateParserDigit } from '#/utils/dates';
import { readNotifications } from './readNotifications';

interface Params {
  notiDetail: AppNotification;
  /** The notification's id, if a push message has opened the page. */
  id: string;
}

export function NotificationDetails() {
  const { notiDetail, id } = useParams<Params>();
  const { record, loading } = useRecord(async () => {
    const found =
      notiDetail ??
      (await findRow(
        (page) => readNotifications(page),
        ({ _id }) => _id === id,
      ));
    if (!found) throw new Refusal(translate('NoResultFound'));
    return found;
  });
  const notification = notiDetail ?? record;

  return (
    <Screen header={<GoBackArrow />} busy={loading && !notification}>
      {notification && (
        <Card>
          <Text preset="title" role="heading">
            {notification.title}
          </Text>
          <Text preset="small">
            {dateParserDigit(notification.createdAt, '', 'DD-MM-YYYY hh:mm')}
          </Text>
          <View style={styles.rule} />
          <Text center>{notification.message}</Text>
        </Card>
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ rule: { height: 1, backgroundColor: colors.line } });
