import { useState } from 'react';
import { StyleSheet, View } from 'react-native';

import { seasonPassApi } from '#/api/seasonPassApi';
import { Button } from '#/components/Button';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Carousel } from '#/components/lists/Carousel';
import { EmptyState } from '#/components/lists/EmptyState';
import { NoLine } from '#/components/lists/NoLine';
import { segment } from '#/config/topUpSegments';
import { useEnclosing, useParams, useRouter } from '#/hooks/navigation';
import { productsOf } from '#/hooks/seasonPasses';
import { useAppSelector } from '#/hooks/useAppStore';
import { useOnChange } from '#/hooks/useOnChange';
import { useOnOpen } from '#/hooks/useOnOpen';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { readLine } from '#/store/readLine';
import { areLinesKnown, ownLine } from '#/store/selectors';
import { accepted, Refusal } from '#/utils/answers';
import { type SeasonPassPackage, packagesFor } from './packages';
import { PassCard } from './PassCard';

interface Params {
  /** The number that gets the package. By default the user's first line. */
  msisdn: string;
  onSelectSeasonPass: (choice: { seasonPass: SeasonPassPackage }) => void;
}

/** The season passes on sale for a line's plan. The button selects the pass in view. */
export function SelectPackage() {
  const translate = useText();
  const router = useRouter();
  const { setParams } = useEnclosing();
  const { msisdn, onSelectSeasonPass } = useParams<Params>();
  const first = useAppSelector(ownLine);
  const isKnown = useAppSelector(areLinesKnown);
  const number = msisdn ?? first?.msisdn;
  const [packages, setPackages] = useState<SeasonPassPackage[]>();
  const [index, setIndex] = useState(0);

  const [load, loading] = useTask(
    async () => {
      // The service may know only the user's own lines. Then the plan of the first one counts.
      const line = await readLine(String(number), 'account').catch((failure) => {
        if (failure instanceof Refusal) return first;
        throw failure;
      });
      if (!line) return setPackages([]);
      const { userType: plan } = line;

      const regular = await seasonPassApi.getSeasonPassProductInfo();
      const products = productsOf(regular);
      accepted(regular, products);

      const happyHour = productsOf(await seasonPassApi.getSeasonPassHappyHour());
      setPackages([...packagesFor(plan, happyHour, true), ...packagesFor(plan, products)]);
    },
    { reads: true, onFailure: 'retry', leave: router.back, exit: 'Exit' },
  );
  // A link can open this page before the user's lines are loaded.
  useOnChange(number, () => {
    if (number) void load();
  });
  // After a link, the way back must lead to the season passes, not to the first segment of the tab.
  useOnOpen(() => {
    if (!onSelectSeasonPass) setParams({ subRoute: segment.seasonPass });
  });

  const pass = packages?.[index];
  const choose = () => {
    if (pass) onSelectSeasonPass?.({ seasonPass: pass });
    router.back();
  };

  return (
    <Screen
      header={<Header tx="SelectPackage" />}
      busy={loading}
      padded={false}
      footer={pass && <Button tx="SelectThisPackage" onPress={choose} />}
    >
      {pass && (
        <View style={styles.middle}>
          <Carousel
            label={translate('SeasonPass')}
            chooses
            items={packages}
            itemKey={({ ptype, idproduct }) => `${ptype} ${idproduct}`}
            renderItem={(each) => <PassCard pass={each} />}
            index={index}
            onSnap={setIndex}
            share={0.7}
            beside={0.71}
          />
        </View>
      )}
      {!number &&
        (isKnown ? (
          <EmptyState icon="sim" title={translate('NoLineNumbersForSeasonPass')} />
        ) : (
          <NoLine />
        ))}
      {packages?.length === 0 && (
        <EmptyState
          icon="gift"
          title={translate('NoSeasonPasses')}
          text={translate('NewOffersSoon')}
        />
      )}
    </Screen>
  );
}

const styles = StyleSheet.create({ middle: { flexGrow: 1, justifyContent: 'center' } });
