import { StyleSheet, useWindowDimensions } from 'react-native';

import { type CampaignEntry, gameApi } from '#/api/gameApi';
import { Touchable } from '#/components/Button';
import { Card, Row } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { SideScroll } from '#/components/lists/SideScroll';
import { Picture } from '#/components/pictures/Picture';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { radius, space } from '#/components/theme';
import { useRecord } from '#/hooks/useRecord';
import { useText } from '#/hooks/useText';
import { accepted } from '#/utils/answers';
import { dateParser, readDate } from '#/utils/dates';
import { ask } from '#/utils/dialog';
import { hasCode, isYes } from '#/utils/values';

const createdAt = ({ created_at }: CampaignEntry) => readDate(created_at ?? 0).getTime() || 0;

/** The operator's campaigns: the latest in front, and all of them with their dates. */
export function Campaigns() {
  const translate = useText();
  const { width } = useWindowDimensions();
  const { record: campaigns, loading } = useRecord(
    async () => {
      const answer = await gameApi.getCampaignList();
      accepted(answer, hasCode(answer.code, 3001) && isYes(answer.status));
      return (answer.data ?? []).filter(({ status }) => status === 'Approved');
    },
    { exit: translate('Exit') },
  );

  const choose = () =>
    void ask({
      text: 'Select this Campaign?',
      buttons: [translate('Confirm'), translate('Back')],
    });

  const latest = [...(campaigns ?? [])]
    .sort((one, other) => createdAt(other) - createdAt(one))
    .slice(0, 4);
  const none = campaigns?.length === 0 && <Text preset="small">NOTHING HERE</Text>;
  const square = { width: width * 0.36, height: width * 0.36 };

  return (
    <Screen header={<Header tx="Campaigns" band="none" />} busy={loading}>
      <SectionTitle tx="RecentCampaigns" />
      {none}
      <SideScroll contentContainerStyle={styles.strip} style={styles.edge}>
        {latest.map(({ id, name = '', media }) => (
          <Touchable key={id} onPress={choose} style={styles.latest}>
            <Picture source={media?.image} style={[styles.picture, square]} />
            <Text
              preset="strong"
              numberOfLines={1}
              ellipsizeMode="middle"
              style={{ width: square.width }}
            >
              {name}
            </Text>
          </Touchable>
        ))}
      </SideScroll>
      <SectionTitle tx="AllCampaigns" />
      {none}
      {campaigns?.map(({ id, name = '', media, start_date, end_date }) => (
        <Card key={id} style={styles.campaign}>
          <Row
            title={name}
            subtitle={`${dateParser(start_date)} - ${dateParser(end_date)}`}
            left={<Picture source={media?.thumb} style={styles.thumb} />}
            onPress={choose}
          />
        </Card>
      ))}
    </Screen>
  );
}

const styles = StyleSheet.create({
  edge: { marginHorizontal: -space.l },
  strip: { gap: space.m, paddingHorizontal: space.l },
  latest: { gap: space.s },
  picture: { borderRadius: radius.l },
  campaign: { paddingVertical: space.s },
  thumb: { width: 54, height: 54, borderRadius: radius.m },
});
