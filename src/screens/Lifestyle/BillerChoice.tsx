import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { EmptyState } from '#/components/lists/EmptyState';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { Spinner } from '#/components/lists/Spinner';
import { listFailure } from '#/hooks/usePagedList';
import { logoOf } from './OperatorPicture';
import type { useBillers } from './useBillers';

interface Props {
  list: ReturnType<typeof useBillers>;
  value?: string;
  onChange: (name: string) => void;
}

/** The choice of the biller. `value` is the biller's name. */
export function BillerChoice({ list, value, onChange }: Props) {
  if (list.failed) {
    return <LoadFailed text={listFailure(list)} onRetry={() => void list.retry()} />;
  }
  if (!list.loaded) return <Spinner size="large" />;
  if (!list.rows.length) return <EmptyState icon="search" title="No bills can be paid here yet." />;
  return (
    <ChoiceGrid
      marked
      label="Operator"
      options={list.rows.map((one) => ({
        value: one.name,
        label: one.name,
        picture: logoOf(one),
      }))}
      value={value}
      onChange={onChange}
    />
  );
}
