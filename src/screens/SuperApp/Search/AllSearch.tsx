import { useState } from 'react';

import { Card, Row } from '#/components/Card';
import { EmptyState } from '#/components/lists/EmptyState';
import { TextField } from '#/components/fields/TextField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/store';
import { useText } from '#/hooks/useText';
import type { IconName } from '#/images/icons';
import type { TextKey } from '#/i18n/types';
import { currentUser, isSignedIn } from '#/store/selectors';
import type { Params } from '#/utils/navigationService';

type Scope = 'mobile' | 'zuno' | 'profile' | 'help';
type Feature = [scope: Scope, title: TextKey, icon: IconName, route: string, params?: Params];

const features: Feature[] = [
  ['mobile', 'PayBill', 'bill', 'TopUp', { subRoute: 0 }],
  ['mobile', 'Reload', 'wallet', 'TopUp', { subRoute: 1 }],
  ['mobile', 'ShareSeasonPass', 'share', 'TopUp', { subRoute: 2 }],
  ['mobile', 'OneTimeDeal', 'tag', 'OneTimeDeal'],
  ['mobile', 'SIMManagement', 'sim', 'EKYCLandingPage'],
  ['zuno', 'ZUNO', 'star', 'ZunoHome'],
  ['zuno', 'Rewards', 'gift', 'ZunoRewardsHistory'],
  ['profile', 'ProfileDetails', 'person', 'ProfileDetailsSuperApp'],
  ['profile', 'Security', 'key', 'SecuritySuperApp'],
  ['profile', 'Settings', 'settings', 'SuperAppSetting'],
  ['profile', 'Inviteafriend', 'personPlus', 'SuperAppInviteFriend'],
  ['help', 'Languag', 'globe', 'Language'],
  ['help', 'LiveChat', 'chat', 'LiveChat'],
  ['help', 'CareCenter', 'headset', 'SelfCareCenter'],
  ['help', 'ContactUs', 'phone', 'ContactUs'],
];

interface Opening extends Partial<Record<Scope, true>> {
  searchPhase?: string;
}

/** Finds a feature of the app by its name, and leads on to the market for everything else. */
export function AllSearch() {
  const router = useRouter();
  const translate = useText();
  const opening = useParams<Opening>();
  const signedIn = useAppSelector(isSignedIn);
  const subscriber = useAppSelector((state) => currentUser(state)?.isTarvoUser) === true;
  const [phrase, setPhrase] = useState(opening.searchPhase ?? '');

  const open: Record<Scope, boolean> = {
    mobile: signedIn && subscriber,
    zuno: signedIn && subscriber,
    profile: signedIn,
    help: true,
  };
  const only = (['mobile', 'zuno', 'profile'] as const).find((scope) => opening[scope]);
  const wanted = phrase.trim().toLowerCase();
  const found = features
    .map(([scope, title, ...way]) => ({ scope, title: translate(title), way }))
    .filter(
      ({ scope, title }) =>
        open[scope] && (!only || scope === only) && title.toLowerCase().includes(wanted),
    );

  const searchMarket = () =>
    wanted
      ? router.open('SearchResults', { searchPhrase: phrase.trim() })
      : router.open('SuperAppKestrelMarketSearch');

  return (
    <Screen statusBar="dark" header={<Header tx="Search" band="none" />}>
      <TextField
        icon="search"
        placeholder={translate('Search')}
        value={phrase}
        onChangeText={setPhrase}
        autoFocus
        returnKeyType="search"
      />
      {found.length > 0 ? (
        <Card>
          {found.map(({ title, way: [icon, route, params] }) => (
            <Row key={title} title={title} icon={icon} onPress={() => router.open(route, params)} />
          ))}
        </Card>
      ) : (
        only && <EmptyState icon="search" title="No Record Found!" />
      )}
      {!only && (
        <Card>
          <Row
            title={translate('KestrelMarketPlace')}
            subtitle={phrase}
            icon="cart"
            onPress={searchMarket}
          />
        </Card>
      )}
    </Screen>
  );
}
