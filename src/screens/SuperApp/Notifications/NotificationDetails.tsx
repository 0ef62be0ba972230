import { StyleSheet, View } from 'react-native';

import type { AppNotification } from '#/api/notificationApi';
import { Card } from '#/components/Card';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { useParams } from '#/hooks/navigation';
import { dateParserDigit } from '#/utils/dates';

export function NotificationDetails() {
  const { notiDetail } = useParams<{ notiDetail: AppNotification }>();
  return (
    <Screen header={<GoBackArrow />}>
      <Card>
        <Text preset="title" role="heading">
          {notiDetail?.title}
        </Text>
        <Text preset="small">{dateParserDigit(notiDetail?.createdAt, '', 'DD-MM-YYYY hh:mm')}</Text>
        <View style={styles.rule} />
        <Text center>{notiDetail?.message}</Text>
      </Card>
    </Screen>
  );
}

const styles = StyleSheet.create({ rule: { height: 1, backgroundColor: colors.line } });
