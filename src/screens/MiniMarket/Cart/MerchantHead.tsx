import { CheckBox } from '#/components/fields/CheckBox';
import { SectionTitle } from '#/components/SectionTitle';
import type { Group } from '#/utils/cartView';

interface Props {
  group: Group;
  /** True while the user ticks products to remove them. */
  editing: boolean;
  onTick: (merchantEmail: string, on: boolean) => Promise<void>;
}

/** The merchant's name above their products in the cart. Its check box ticks all of them. */
export function MerchantHead({ group: { merchant, itemsJson }, editing, onTick }: Props) {
  const all = itemsJson.every(({ selected }) => selected);
  const name = merchant?.merchantName ?? '';
  const title = <SectionTitle numberOfLines={1}>{name}</SectionTitle>;
  return editing ? (
    title
  ) : (
    <CheckBox label={name} checked={all} onChange={() => void onTick(merchant.merchantEmail, !all)}>
      {title}
    </CheckBox>
  );
}
