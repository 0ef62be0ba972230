import { lifestyleApi } from '#/api/lifestyleApi';
import type { BillCategory } from '#/config/lifestyle';
import { usePagedList } from '#/hooks/usePagedList';
import { itemsOf } from './itemsOf';

/** The fields of the request for billers. */
export interface BillerKind {
  category: BillCategory;
  type: string;
  method: 'Direct' | 'SoftPin';
}

/** The billers of one kind. When the kind changes, the list is cleared first. */
export const useBillers = ({ category, type, method }: BillerKind) =>
  usePagedList(async () => {
    const answer = await lifestyleApi.getOperator({ category, type, method, limit: 50 });
    return { rows: itemsOf(answer), more: false };
  }, `${category} ${method}`);
