import type { RewardVoucher } from '#/api/rewardVoucher';
import { contentPage } from '#/components/frames/contentPage';
import { GoBackArrow } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { WebPage } from '#/components/frames/WebPage';
import { EmptyState } from '#/components/lists/EmptyState';
import { AppConfig } from '#/config/appConfig';
import { useParams } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useContent } from '#/hooks/useContent';
import { useText } from '#/hooks/useText';
import { refreshPerson } from '#/store/person';
import { currentUser } from '#/store/selectors';
import { prizeReference } from './prize';

export const DeliveryTerms = contentPage({
  tx: 'TnC',
  address: AppConfig.ZunoDeliveryAdddressRewardTNC,
});

/** The operator's web form for the delivery of a prize. The page's address names the prize and the user. */
export function DeliveryPage() {
  const { selectedContent: prize } = useParams<{ selectedContent: RewardVoucher }>();
  const translate = useText();
  const known = useAppSelector((state) => currentUser(state)?.id);
  // Right after a sign-in the profile is not complete, and may have no id.
  const id = useContent(async () => known ?? (await refreshPerson())?.id);

  if (!prize || id === null) {
    return (
      <Screen header={<GoBackArrow />}>
        <EmptyState
          icon="gift"
          title={translate('NoResultFound')}
          text={translate('ComeBackSoon')}
        />
      </Screen>
    );
  }
  if (!id) return <Screen header={<GoBackArrow />} busy />;
  return (
    <WebPage
      header={<GoBackArrow />}
      address={AppConfig.ZunoDeliveryAdddressRewardWebUrl + prizeReference(prize, id)}
    />
  );
}
