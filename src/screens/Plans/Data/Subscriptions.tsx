/*
 * Sells data subscriptions in three groups for the line that useSubscriber gives. The loaded
 * products are grouped on render, and the choice is kept as a card for the monthly, weekly and
 * XTRA packs, or as a code for the daily ones. Both lead to one `pack`, looked up in the loaded
 * rows, which enables the button. From there subscribe asks for confirmation and buy sends the
 * order through pay; clear and success then reset the choice and mark the line as changed.
 */
import { useState } from 'react';

import { dataPlanApi, type DataSubscriptionProduct } from '#/api/dataPlanApi';
import { Button } from '#/components/Button';
import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { OfferField } from '#/components/fields/OfferField';
import { SegmentSwitch } from '#/components/fields/SegmentSwitch';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { SectionTitle } from '#/components/SectionTitle';
import { Text } from '#/components/Text';
import { useRouter } from '#/hooks/navigation';
import { usePayment } from '#/hooks/payments/usePayment';
import { directly, paidWith } from '#/hooks/payments/ways';
import { useAppSelector } from '#/hooks/useAppStore';
import { useGameOffer } from '#/hooks/useGameOffer';
import { listFailure } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';
import { markLinesStale } from '#/store/lines';
import { currentUser } from '#/store/selectors';
import { accepted } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { successText } from '#/utils/messages';
import { gameDataOf } from '#/utils/queries';
import { isYes, recordsIn, rm } from '#/utils/values';
import { useOffers } from '../useOffers';
import { SubscriberCard } from './SubscriberCard';
import {
  packCard,
  type DataSubscriptionCard,
  groupPacks,
  isPaidFromPass,
  type PackGroup,
} from './subscriptionPacks';
import { useSubscriber } from './useSubscriber';

/**
 * The order is that of the segments on the screen. The values also serve as text keys for the
 * labels.
 */
const groups: PackGroup[] = ['MonthlyWeekly', 'XTRA', 'Daily'];

/** Buys a monthly, weekly or daily data subscription for a prepaid line. */
export function Subscriptions() {
  const router = useRouter();
  const translate = useText();
  const offerGame = useGameOffer();
  // The defaults keep subName a plain text: without a user it is '' and not "undefinedundefined".
  const { firstName = '', lastName = '' } = useAppSelector(currentUser) ?? {};
  const { msisdn, isFavourite, line, markChanged } = useSubscriber();
  const [group, setGroup] = useState<PackGroup>('MonthlyWeekly');
  // Chosen on the separate pack screen, while `daily` is chosen in the grid on this one. Only the
  // one that fits the current group counts.
  const [card, setCard] = useState<DataSubscriptionCard>();
  const [daily, setDaily] = useState<string>();

  const { pay, paying } = usePayment({
    clear(isPaid) {
      // After a paid purchase, success calls markChanged, so only the unpaid case is handled here.
      // An attempt that did not end as paid may still have changed the line.
      if (!isPaid) markChanged();
      setCard(undefined);
      setDaily(undefined);
    },
  });

  const list = useOffers<DataSubscriptionProduct>([
    async () => {
      const answer = await dataPlanApi.dataSusbcriptionProductList({ msisdn });
      accepted(answer, answer.message === 'success' && isYes(answer.status));
      // The line may have got a subscription outside the app.
      await markLinesStale();
      // Packs without a code must go. While nothing is chosen `chosen` is undefined, and a pack
      // with an undefined code would match it and enable the button.
      return recordsIn(answer.data?.DataList).filter(({ code }) => code);
    },
  ]);
  const packs = groupPacks(list.rows)[group];
  const chosen = group === 'Daily' ? daily : card?.code;
  // Looked up in the current rows and not taken from the stored card. If a reload no longer brings
  // the chosen code, `pack` is undefined and the button is disabled.
  const pack = list.rows.find(({ code }) => code === chosen);

  const choose = async () => {
    // Waits until the pack screen closes. Without a result the earlier card stays chosen. The line
    // is passed as the payer, or an empty list when there is none.
    const result = await router.openForResult<{ data: DataSubscriptionCard }>(
      'DataSubscriptionPackage',
      { package: packs, seasonPassData: line ? [{ data: line }] : [], isFavourite },
    );
    if (result) setCard(result.data);
  };

  // Takes the product from the list, not the card, so the code and price in the order are those
  // that the server sent.
  const buy = ({ code, price }: DataSubscriptionProduct) => {
    const order = {
      amount: price,
      currency: 'MYR',
      dataPack: code,
      description: `Data Subscription - ${code} (${msisdn})`,
      msisdn,
      subName: firstName + lastName,
    } as const;
    const by = directly(
      () => dataPlanApi.dataPrepaidPurchase(order),
      paidWith(8011, 'Addon failed'),
    );
    return pay({
      by,
      lines: [msisdn],
      quotas: true,
      success(answer) {
        markChanged();
        // Only `data` is passed on, so a message at the top level of the answer cannot reach
        // successText.
        return successText({ data: answer.data }, translate('AddOnPrepaidSuccess'));
      },
      button: 'Back',
      async after({ data }) {
        // Without a game URL `plays` is undefined or empty, not false, and the user stays here.
        // Only a false from offerGame leads back, hence the strict comparison.
        const plays = data?.game_url && (await offerGame(gameDataOf(data.game_url), true));
        if (plays === false) router.back();
      },
    });
  };

  const subscribe = async () => {
    if (!pack) return;
    // One of three values: true names the pass as payer, false shows the price in RM, and
    // undefined shows the price and adds the note at the end of the dialog.
    const isFromPass = isPaidFromPass(packCard(pack), line);
    const pass = isFavourite ? 'FromTheirSeasonPass' : 'FromSeasonPass';
    const answer = await ask({
      title: translate('Confirm'),
      text: [
        translate('ConfirmDataSubscriptionPurchase'),
        `${pack.code}\n`,
        `${pack.volume ?? '–'} MB - ${isFromPass ? translate(pass) : rm(pack.price)}`,
        // A link may have opened this screen for a number that is not the user's own.
        `${translate('MobileNumber')}: ${msisdn}`,
        // Nobody knows yet which of the two will pay.
        ...(isFromPass === undefined ? [`\n${translate('dataSubscriptionNoteMonth')}`] : []),
      ].join('\n'),
      buttons: [translate('Continue'), translate('Cancel')],
    });
    // 0 is the position of Continue in the buttons. Any other answer leaves the choice as it was
    // and sends nothing.
    if (answer === 0) void buy(pack);
  };

  // The order of the cases matters: a failed load is told first, and the empty state needs
  // `loaded`, so it does not flash up while the packs are still on their way.
  return (
    <Screen
      header={<Header tx="DataSubscribe" />}
      busy={list.busy || paying}
      footer={<Button tx="SubscribeNow" disabled={!pack} onPress={() => void subscribe()} />}
    >
      {line && <SubscriberCard line={line} />}
      <SegmentSwitch
        label={translate('SelectPackage')}
        options={groups.map((value) => ({ value, label: translate(value) }))}
        value={group}
        onChange={(next) => {
          // Pressing the current segment must not drop the chosen card. A real change clears the
          // card but keeps `daily`, so a daily pack is still chosen when the user returns to that
          // group.
          if (next === group) return;
          setGroup(next);
          setCard(undefined);
        }}
      />
      {list.failed ? (
        <LoadFailed text={listFailure(list)} onRetry={() => void list.retry()} />
      ) : list.loaded && !packs.length ? (
        <EmptyState
          icon="data"
          title={translate('NothingHere')}
          text={translate('NewOffersSoon')}
        />
      ) : group === 'Daily' ? (
        <>
          <SectionTitle tx="SelectPackage" />
          <ChoiceGrid
            label={translate('SelectPackage')}
            options={packs.map(({ code, volume, price }) => ({
              value: code,
              label: `${volume ?? '–'} MB - RM${price}`,
            }))}
            value={daily}
            onChange={setDaily}
          />
        </>
      ) : (
        <>
          <OfferField
            tx="SelectPackage"
            placeholder={translate('PleaseSelect')}
            name={card && `${card.code} - ${card.term} (${card.volume ?? '–'} MB)`}
            price={card && rm(card.price)}
            onPress={() => void choose()}
          />
          <Text tx="dataSubscriptionNoteMonth" preset="small" />
        </>
      )}
    </Screen>
  );
}
