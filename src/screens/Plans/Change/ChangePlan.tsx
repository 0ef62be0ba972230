import type { FamilyAddonPack, PlanChangeOffer } from '#/api/planChangeApi';
import { Button } from '#/components/Button';
import { Card } from '#/components/Card';
import { MethodSelect } from '#/components/fields/MethodSelect';
import { OfferField } from '#/components/fields/OfferField';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { Facts } from '#/components/lists/Facts';
import { useParams, useRouter } from '#/hooks/navigation';
import { useText } from '#/hooks/useText';
import { lineView } from '#/utils/lineView';
import { aboutLine } from './aboutLine';
import { methodsOf, planOffer } from './choices';
import { usePlanPurchase } from './usePlanPurchase';

/** Pays for the plan, or for the family's data, that was chosen for a line. */
export const ChangePlan = aboutLine(({ line }) => {
  const { selectedPlan } = useParams<{ selectedPlan: PlanChangeOffer | FamilyAddonPack }>();
  const router = useRouter();
  const translate = useText();
  const { purchase, purchasing, method, setMethod } = usePlanPurchase(line);
  const offer = selectedPlan && planOffer(selectedPlan, translate);
  const { number, plan, isFamily } = lineView(line);

  return (
    <Screen
      header={isFamily ? <Header title="Data Add-On" /> : <Header tx="ChangePlan" />}
      busy={purchasing}
      footer={
        <Button
          tx="Purchase"
          icon="arrowRight"
          disabled={!selectedPlan || method === undefined}
          onPress={() => selectedPlan && purchase(selectedPlan)}
        />
      }
    >
      <Card>
        <Facts
          rows={[
            [translate('MobileNumber'), number],
            [translate('ChangePlanCurrentPlan'), plan],
          ]}
        />
      </Card>
      <OfferField
        tx="SelectPackage"
        name={offer?.title}
        price={offer?.price}
        placeholder={translate('PleaseSelect')}
        onPress={() => router.open('UpgradeDowngradePlanSelect', { accountData: line })}
      />
      <MethodSelect value={method} onChange={setMethod} offers={methodsOf(line)} />
    </Screen>
  );
});
