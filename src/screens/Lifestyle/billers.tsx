/*
 * Builds the payment pages by handing a title and a list of kinds to one shared `BillerPage`.
 * `marketMembersOnly` wraps each page once, when the module loads, so the exports are ready
 * components that take no props.
 */
import { type BillCategory, CATEGORY } from '#/config/lifestyle';
import type { IconName } from '#/images/icons';
import { BillerPage, type Kind } from './BillerPage';
import { marketMembersOnly } from './marketMembersOnly';

/** The pages on which one kind of bill or reload is paid. */

const direct = (category: BillCategory, icon: IconName): Kind => ({
  name: 'Direct',
  icon,
  category,
  type: category,
  method: 'Direct',
});

/**
 * Not made with `direct`, because `type` is "Pin" here and not the category, and the method
 * differs.
 */
const softpin: Kind = {
  name: 'Soft Pin',
  icon: 'key',
  category: CATEGORY.MOBILEPIN,
  type: 'Pin',
  method: 'SoftPin',
};

/** Makes a page with a single kind of biller. */
const page = (title: string, category: BillCategory, icon: IconName) =>
  marketMembersOnly(() => <BillerPage title={title} kinds={[direct(category, icon)]} />);

/**
 * Not made with `page`, which takes a single kind: this page offers two, the direct reload first.
 */
export const Prepaid = marketMembersOnly(() => (
  <BillerPage title="Prepaid" kinds={[direct(CATEGORY.PREPAID, 'phone'), softpin]} />
));
export const DataPackage = page('Data Package', CATEGORY.DATAPACKAGE, 'data');
export const Postpaid = page('Postpaid', CATEGORY.POSTPAID, 'bill');
export const Internet = page('Broadband', CATEGORY.BROADBAND, 'wifi');
export const Water = page('Water', CATEGORY.WATER, 'water');
export const Electricity = page('Electricity', CATEGORY.ELECTRICITY, 'electricity');
export const Astro = page('Entertainment', CATEGORY.ENTERTAINTMENT, 'tv');
export const Council = page('Council', CATEGORY.LOCALCOUNCIL, 'bank');
