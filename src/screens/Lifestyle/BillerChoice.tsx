import { ActivityIndicator } from 'react-native';

import { ChoiceGrid } from '#/components/fields/ChoiceGrid';
import { EmptyState } from '#/components/lists/EmptyState';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { usePalette } from '#/components/theme';
import { listFailure } from '#/hooks/usePagedList';
import { logoOf } from './OperatorPicture';
import type { useBillers } from './useBillers';

interface Props {
  list: ReturnType<typeof useBillers>;
  value?: string;
  onChange: (name: string) => void;
}

/** Whom to pay, by the name. */
export function BillerChoice({ list, value, onChange }: Props) {
  const { accent } = usePalette();
  if (list.failed) {
    return <LoadFailed text={listFailure(list)} onRetry={() => void list.retry()} />;
  }
  if (!list.loaded) return <ActivityIndicator size="large" color={accent} />;
  if (!list.rows.length)
    return <EmptyState icon="search" title="There is nobody to pay here yet." />;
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
