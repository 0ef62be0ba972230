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
import { rm } from '#/utils/values';
import { aboutLine } from './aboutLine';
import { methodsOf } from './choices';
import { usePlanPurchase } from './usePlanPurchase';

/** Pays for the plan, or for the family's data, that was chosen for a line. */
export const ChangePlan = aboutLine(({ line }) => {
  // A family line chooses a pack, any other line a plan.
  const { selectedPlan } = useParams<{ selectedPlan: PlanChangeOffer & FamilyAddonPack }>();
  const router = useRouter();
  const translate = useText();
  const { purchase, purchasing, method, setMethod } = usePlanPurchase(line);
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
        name={isFamily ? selectedPlan?.name : selectedPlan?.PlanInfo}
        price={selectedPlan && rm(isFamily ? selectedPlan.price : selectedPlan.Price)}
        placeholder={translate('PleaseSelect')}
        onPress={() => router.open('UpgradeDowngradePlanSelect', { accountData: line })}
      />
      <MethodSelect value={method} onChange={setMethod} offers={methodsOf(line)} />
    </Screen>
  );
});
