import type { ReactNode } from 'react';

import { GoBackArrowMarket, HeaderOnlineStore } from '#/components/frames/headers';
import { Screen } from '#/components/frames/Screen';
import { EmptyState } from '#/components/lists/EmptyState';
import { LoadFailed } from '#/components/lists/LoadFailed';
import { Text } from '#/components/Text';
import { colors } from '#/components/theme';
import { listFailure, type usePagedList } from '#/hooks/usePagedList';
import { useText } from '#/hooks/useText';

interface Props {
  /** The caption of the step, in two lines. */
  upper: string;
  lower: string;
  /** The list from which the user chooses. */
  list?: ReturnType<typeof usePagedList<unknown>>;
  busy?: boolean;
  /** Whether this is the first step. The others have a button back to the step before. */
  first?: boolean;
  cartCounter?: number;
  /** Shown between the back arrow and the buttons for the chats and the cart. */
  middle?: ReactNode;
  padded?: boolean;
  footer?: ReactNode;
  children?: ReactNode;
}

/** The frame of each step of the online store. */
export function StoreScreen({ upper, lower, list, busy, first, children, ...props }: Props) {
  const { cartCounter, middle, ...frame } = props;
  return (
    <Screen
      {...frame}
      busy={busy || list?.busy}
      header={
        <>
          <GoBackArrowMarket cartCounter={cartCounter} left={middle} />
          <HeaderOnlineStore upperText={upper} bottomText={lower} prevStep={!first} />
        </>
      }
    >
      {list && <State list={list} />}
      {(!list || list.rows.length > 0) && children}
    </Screen>
  );
}

/** Tells the user that the list is empty, or that loading it has failed. */
function State({ list }: Required<Pick<Props, 'list'>>) {
  const translate = useText();
  const { rows, loaded, failed } = list;
  if (!loaded || (rows.length && !failed)) return null;
  if (!failed) return <EmptyState icon="store" title={translate('NOItemsFound')} />;
  const text = listFailure(list);
  if (!rows.length) return <LoadFailed text={text} onRetry={() => void list.retry()} />;
  return (
    <Text color={colors.danger} role="alert" center>
      {text}
    </Text>
  );
}
