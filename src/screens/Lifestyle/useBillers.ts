import { lifestyleApi } from '#/api/lifestyleApi';
import type { BillCategory } from '#/config/lifestyle';
import { usePagedList } from '#/hooks/usePagedList';

/** What billers are asked for by. */
export interface BillerKind {
  category: BillCategory;
  type: string;
  method: 'Direct' | 'SoftPin';
}

/** The billers of one kind; those of another never stand in for them. */
export const useBillers = ({ category, type, method }: BillerKind) =>
  usePagedList(async () => {
    const { data } = await lifestyleApi.getOperator({ category, type, method, limit: 50 });
    if (!data?.items) throw new Error('No billers');
    return { rows: data.items, more: false };
  }, `${category} ${method}`);
