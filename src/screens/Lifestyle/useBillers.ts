import { lifestyleApi } from '#/api/lifestyleApi';
import type { BillCategory } from '#/config/lifestyle';
import { usePagedList } from '#/hooks/usePagedList';
import { itemsOf } from './itemsOf';

/** What billers are asked for by. */
export interface BillerKind {
  category: BillCategory;
  type: string;
  method: 'Direct' | 'SoftPin';
}

/** The billers of one kind; those of another never stand in for them. */
export const useBillers = ({ category, type, method }: BillerKind) =>
  usePagedList(async () => {
    const answer = await lifestyleApi.getOperator({ category, type, method, limit: 50 });
    return { rows: itemsOf(answer), more: false };
  }, `${category} ${method}`);
