import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { miniMarketApi } from '#/api/miniMarketApi';
import { Card, Row } from '#/components/Card';
import { SearchField } from '#/components/fields/SearchField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { space } from '#/components/theme';
import { segment } from '#/config/topUpSegments';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOpenProduct } from '#/hooks/useOpenProduct';
import { usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import type { TextKey, Wording } from '#/i18n/types';
import type { IconName } from '#/images/icons';
import { currentUser, isSignedIn } from '#/store/selectors';
import { pageOf } from '#/utils/marketView';
import type { Params } from '#/utils/navigationService';
import { tileTarget } from '../Home/tileTarget';
import { useOpenTarget } from '../Home/useVisitor';
import { ProductStrip } from './ProductStrip';

type Scope = 'mobile' | 'other' | 'guest' | 'zuno' | 'profile' | 'help';
interface Feature {
  scope: Scope;
  tx: TextKey;
  icon: IconName;
  route: RouteName;
  params?: Params;
  /** Other words that find the feature. */
  words?: Wording;
}

/**
 * The e-wallet and the points of a family line belong to another account. So these rows open what the tiles of the home
 * screen open for the same user.
 */
const likeTiles = ['TopUpWallet', 'ZunoHome'];

/** Finds the languages in each of them, for a user who can't read the present one. */
const languageWords = { words: 'language, english, bahasa, 中文, 语言' };

// prettier-ignore
const features: Feature[] = [
  { scope: 'mobile', tx: 'PayBill', icon: 'bill', route: 'TopUp', params: { subRoute: segment.payBill } },
  { scope: 'mobile', tx: 'Reload', icon: 'wallet', route: 'TopUp', params: { subRoute: segment.topUp }, words: 'TopUpWords' },
  { scope: 'mobile', tx: 'ShareSeasonPass', icon: 'share', route: 'TopUp', params: { subRoute: segment.share } },
  { scope: 'mobile', tx: 'SeasonPass', icon: 'data', route: 'TopUp', params: { subRoute: segment.seasonPass } },
  { scope: 'mobile', tx: 'Validity', icon: 'calendar', route: 'TopUp', params: { subRoute: segment.validity }, words: 'ValidityWords' },
  { scope: 'mobile', tx: 'AddOn', icon: 'data', route: 'addData', words: 'DataWords' },
  { scope: 'mobile', tx: 'DataRoaming', icon: 'globe', route: 'lineAccount', words: 'RoamingWords' },
  { scope: 'mobile', tx: 'OneTimeDeal', icon: 'tag', route: 'OneTimeDeal' },
  { scope: 'mobile', tx: 'SIMManagement', icon: 'sim', route: 'EKYCLandingPage', words: 'SimWords' },
  { scope: 'mobile', tx: 'ChangePlan', icon: 'phone', route: 'lineAccount' },
  { scope: 'mobile', tx: 'LineManagement', icon: 'contacts', route: 'LineManagement', words: 'LineWords' },
  { scope: 'mobile', tx: 'EWallet', icon: 'wallet', route: 'TopUpWallet' },
  { scope: 'mobile', tx: 'SavedCards', icon: 'card', route: 'SavedCards' },
  { scope: 'guest', tx: 'Login', icon: 'person', route: 'SuperAppLoginScreen', words: 'SignUp' },
  { scope: 'other', tx: 'PayBill', icon: 'bill', route: 'SuperAppTopUpMobile' },
  { scope: 'other', tx: 'Reload', icon: 'wallet', route: 'SuperAppTopUpMobile', words: 'TopUpWords' },
  { scope: 'zuno', tx: 'ZUNO', icon: 'star', route: 'ZunoHome' },
  { scope: 'zuno', tx: 'Rewards', icon: 'gift', route: 'ZunoRewardsHistory' },
  { scope: 'profile', tx: 'ProfileDetails', icon: 'person', route: 'ProfileDetailsSuperApp', words: 'PersonWords' },
  { scope: 'profile', tx: 'Security', icon: 'key', route: 'SecuritySuperApp' },
  { scope: 'profile', tx: 'ChangePIN', icon: 'lock', route: 'ChangePIN' },
  { scope: 'profile', tx: 'ChangePassword', icon: 'key', route: 'ResetPassword' },
  { scope: 'profile', tx: 'Activity', icon: 'activity', route: 'SuperAppActivityHome', words: 'HistoryWords' },
  { scope: 'profile', tx: 'Notification', icon: 'bell', route: 'SuperAppNotificationHome' },
  { scope: 'profile', tx: 'KestrelMarketPromoCodes', icon: 'tag', route: 'VouchersSuperApp', words: 'VoucherWords' },
  { scope: 'profile', tx: 'MyCart', icon: 'cart', route: 'Cart' },
  { scope: 'profile', tx: 'Settings', icon: 'settings', route: 'SuperAppSetting' },
  { scope: 'profile', tx: 'Inviteafriend', icon: 'personPlus', route: 'SuperAppInviteFriend' },
  { scope: 'profile', tx: 'Logout', icon: 'logout', route: 'ProfileSuperApp' },
  { scope: 'help', tx: 'Languag', icon: 'globe', route: 'Language', words: languageWords },
  { scope: 'help', tx: 'LiveChat', icon: 'chat', route: 'LiveChat', words: 'ChatWords' },
  { scope: 'help', tx: 'CareCenter', icon: 'headset', route: 'SelfCareCenter' },
  { scope: 'help', tx: 'ContactUs', icon: 'phone', route: 'ContactUs' },
];

interface Opening extends Partial<Record<Scope, true>> {
  searchPhase?: string;
}

/** Finds a feature of the app by its name. For everything else, the search continues in the market. */
export function AllSearch() {
  const router = useRouter();
  const openTarget = useOpenTarget();
  const translate = useText();
  const opening = useParams<Opening>();
  const signedIn = useAppSelector(isSignedIn);
  const subscriber = useAppSelector((state) => currentUser(state)?.isTarvoUser) === true;
  const [phrase, setPhrase] = useState(opening.searchPhase ?? '');
  /** The phrase to search for in the market. It changes only when the user submits the field. */
  const [asked, ask] = useState(phrase);
  const openProduct = useOpenProduct();

  const offered: Record<Scope, boolean> = {
    mobile: signedIn && subscriber,
    other: !subscriber,
    guest: !signedIn,
    zuno: signedIn && subscriber,
    profile: signedIn,
    help: true,
  };
  const only = (['mobile', 'zuno', 'profile'] as const).find((scope) => opening[scope]);
  const wanted = phrase.trim().toLowerCase();
  const found = features
    .map((feature) => ({ ...feature, title: translate(feature.tx) }))
    .filter(({ scope, title, words }) => {
      const names = `${title} ${words ? translate(words) : ''}`.toLowerCase();
      return offered[scope] && (!only || scope === only) && names.includes(wanted);
    });

  const goods = usePagedList(async (page) => {
    if (!asked.trim()) return { rows: [], more: false };
    return pageOf(
      await miniMarketApi.searchProducts({ searchPhrase: asked, page, limit: 5 }),
      page,
    );
  }, asked);
  const hasGoods = asked === phrase && goods.rows.length > 0;

  const open = ({ route, params }: Feature) =>
    likeTiles.includes(route)
      ? openTarget((visitor) => tileTarget(route, visitor))
      : router.open(route, params);

  const searchMarket = () =>
    wanted
      ? router.open('SearchResults', { searchPhrase: phrase.trim() })
      : router.open('SuperAppKestrelMarketSearch');

  return (
    <Screen
      header={
        <Header
          center={
            <SearchField
              value={phrase}
              onChangeText={setPhrase}
              // The keyboard would cover the results for a phrase from the previous screen.
              autoFocus={!opening.searchPhase}
              onSubmitEditing={() => ask(phrase)}
            />
          }
        />
      }
    >
      {found.length > 0 ? (
        <Card>
          {found.map((feature) => (
            <Row
              key={feature.title}
              title={feature.title}
              icon={feature.icon}
              onPress={() => open(feature)}
            />
          ))}
        </Card>
      ) : (
        only && (
          <EmptyState icon="search" title="No Record Found!" text={translate('TryAnotherWord')} />
        )
      )}
      {!only && hasGoods && (
        <View style={styles.strip}>
          <ProductStrip
            tx="KestrelMarketPlace"
            products={goods.rows}
            onPress={openProduct}
            onAll={searchMarket}
          />
        </View>
      )}
      {!only && !hasGoods && (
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

// The strip reaches the edges of the screen, as on the page before.
const styles = StyleSheet.create({ strip: { marginHorizontal: -space.l } });
