import type { BillerAccount, ReloadOrder } from '#/api/lifestyleApi';
import { type BillCategory, CATEGORY, phoneCategories } from '#/config/lifestyle';
import { toOperatorForm } from '#/utils/toOperatorForm';

/**
 * Returns true when the number is a phone number. A data package has one, too, although its order has an account
 * number.
 */
export const isByPhone = (category: BillCategory) =>
  phoneCategories.includes(category) || category === CATEGORY.DATAPACKAGE;

/** Returns true when the number has the right form for this category. */
export const isNumberOf = (category: BillCategory, number: string) =>
  (isByPhone(category) ? /^601\d{8,9}$/ : /^[\dA-Z-]{4,20}$/i).test(number.trim());

/** Returns the number of a saved account, as the fields have it. Some accounts were saved without the country code. */
export const savedNumber = ({ category, number }: Pick<BillerAccount, 'category' | 'number'>) =>
  isByPhone(category) ? toOperatorForm(number) : number;

/** Returns what kind of number an order is for, and the number. */
export const numberOf = ({ category, phone, number }: ReloadOrder) =>
  phoneCategories.includes(category)
    ? (['Phone', phone ?? ''] as const)
    : (['Account', number ?? ''] as const);
