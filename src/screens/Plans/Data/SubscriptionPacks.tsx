/*
 * Shows the packs that the calling screen passes in as a carousel and hands the chosen one back.
 * The raw products become cards through packCard, and offerOf turns each card into the texts of an
 * offer. The index follows the carousel, and the button reads it to find the pack to return
 * through the callback in the parameters.
 */
import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import type { LineProfileEntry } from '#/api/dashboardApi';
import type { DataSubscriptionProduct } from '#/api/dataPlanApi';
import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { type Offer, OfferCarousel } from '#/components/lists/OfferCarousel';
import { space } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { rm } from '#/utils/values';
import { packCard, type DataSubscriptionCard, isPaidFromPass } from './subscriptionPacks';

interface Params {
  package: DataSubscriptionProduct[];
  /** The line that will pay, as the only entry. */
  seasonPassData: Pick<LineProfileEntry, 'data'>[];
  isFavourite: boolean;
  /**
   * Called with the chosen card just before this screen goes back.
   */
  onSelectSubData: (chosen: { data: DataSubscriptionCard }) => void;
}

/** The data subscriptions of one kind, side by side. Each card names what will pay for it. */
export function SubscriptionPacks() {
  const params = useParams<Params>();
  const router = useRouter();
  const translate = useText();
  const [index, setIndex] = useState(0);
  const packs = (params.package ?? []).map(packCard);
  // The caller passes an empty list when it has no line, so the payer can be undefined. A null
  // entry is turned into undefined as well.
  const payer = params.seasonPassData?.[0]?.data ?? undefined;

  const offerOf = (pack: DataSubscriptionCard): Offer => {
    const { code, term, autoRenew, volume, BasicInternet, BiVolume, price } = pack;
    // The result can also be undefined, when it is not known what will pay. That counts as not
    // from the pass here, so the card shows the price in RM.
    const fromPass = isPaidFromPass(pack, payer);
    const pass = params.isFavourite ? 'FromTheirSeasonPass' : 'FromSeasonPass';
    // The first row names the payer. For the pass it shows the data left on it, and for credit it
    // shows the price.
    const allowances: [string, string][] = [
      fromPass
        ? [translate(pass), payer?.SeasonPass?.data ?? '–']
        : [translate('CreditAmount'), rm(price)],
    ];
    // unshift puts this row above the payer's row.
    if (BasicInternet) allowances.unshift([translate('BasicInternet'), `${BiVolume ?? '–'} MB`]);
    return {
      key: code,
      title: `${translate(term)} (${code})`,
      note: autoRenew ? `(${translate('AutoRenewal').toLowerCase()})` : undefined,
      allowances,
      // The large figure is the pack's own data. The user would mistake the data left on the pass for it.
      priceLabel: translate('Data'),
      price: `${volume ?? '–'} MB`,
    };
  };

  // The button exists only when there are packs, which the `!` relies on. The callback comes
  // before back, so that the caller has the choice by the time this screen closes.
  const choose = () => {
    params.onSelectSubData?.({ data: packs[index]! });
    router.back();
  };

  return (
    <Screen
      header={<Header tx="SelectPackage" />}
      padded={false}
      footer={packs.length > 0 && <Button tx="SelectThisPackage" onPress={choose} />}
    >
      {packs.length ? (
        <View style={styles.packs}>
          <OfferCarousel
            label={translate('SelectPackage')}
            offers={packs.map(offerOf)}
            index={index}
            onSnap={setIndex}
          />
        </View>
      ) : (
        <EmptyState
          icon="data"
          title={translate('NothingHere')}
          text={translate('NewOffersSoon')}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ packs: { paddingVertical: space.xl } });
