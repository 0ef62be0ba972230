import type { ReloadOrder } from '#/api/lifestyleApi';
import { type BillCategory, CATEGORY, phoneCategories } from '#/config/lifestyle';

/** A data package is for a phone, too, although its order names an account. */
export const isByPhone = (category: BillCategory) =>
  phoneCategories.includes(category) || category === CATEGORY.DATAPACKAGE;

/** Whether a number can be one of this kind. */
export const isNumberOf = (category: BillCategory, number: string) =>
  (isByPhone(category) ? /^601\d{8,9}$/ : /^[\dA-Z-]{4,20}$/i).test(number.trim());

/** What an order is paid for. */
export const numberOf = ({ category, phone, number }: ReloadOrder) =>
  phoneCategories.includes(category)
    ? (['Phone', phone ?? ''] as const)
    : (['Account', number ?? ''] as const);
