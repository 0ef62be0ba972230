import { StyleSheet, View } from 'react-native';

import { Card } from '#/components/Card';
import { Header } from '#/components/frames/Header';
import { GoBackArrowBEXA } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { WebPage } from '#/components/frames/WebPage';
import { EmptyState } from '#/components/lists/EmptyState';
import { Facts } from '#/components/lists/Facts';
import { Avatar } from '#/components/pictures/Avatar';
import { AppConfig } from '#/config/appConfig';
import { useParams } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { NoNotifications } from '#/images/Illustrations';
import { currentUser, fullName } from '#/store/selectors';
import { phoneText } from '#/utils/marketView';
import { trackingPage } from './orderStates';

/** The member's picture, name, number and mail address. */
export function MarketProfile() {
  const person = useAppSelector(currentUser);
  return (
    <Screen tone="market" header={<Header band="none" title="Profile" />}>
      <Card>
        <View style={styles.picture}>
          <Avatar source={person?.profileImage} size={96} />
        </View>
        <Facts
          rows={[
            ['Name', fullName(person)],
            ['Mobile Number', phoneText(person?.MSISDN)],
            ['Email', person?.email],
          ]}
        />
      </Card>
    </Screen>
  );
}

export const Help = () => (
  <WebPage band="none" title="Help" address={`${AppConfig.tarvoKestrelMarketUrl}Faq`} />
);

/** Shows the web page that tracks a parcel. */
export function Tracking() {
  const { TrackingNo = '' } = useParams<{ TrackingNo: string }>();
  return (
    <WebPage
      header={<GoBackArrowBEXA title="Track Order" />}
      address={TrackingNo && trackingPage(TrackingNo)}
    />
  );
}

export const MarketNotifications = () => (
  <Screen tone="market" header={<Header band="none" title="Notification" />}>
    <EmptyState picture={NoNotifications} title="Coming Soon" />
  </Screen>
);

const styles = StyleSheet.create({ picture: { alignItems: 'center', paddingBottom: 8 } });
