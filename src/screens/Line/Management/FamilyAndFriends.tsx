/*
 * Shows the family and friends of the main line from a list that the caller passes in, and removes
 * a number once the user has confirmed. The removal goes to the store as an action with both
 * numbers, the one to remove and that of the main line. This component keeps no rows of its own
 * and takes none out itself, so a removed number leaves the page only when `list` changes.
 */
import { IconButton } from '#/components/Button';
import { EmptyState } from '#/components/lists/EmptyState';
import { PagedList } from '#/components/lists/PagedList';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useText } from '#/hooks/useText';
import { EmptyListIllustration } from '#/images/Illustrations';
import { removeFnFRequest } from '#/store/actions';
import { mainNumber } from '#/store/selectors';
import { ask } from '#/utils/dialog';
import { NumberRow } from './NumberRow';
import type { useFamilyNumbers } from './useFamilyNumbers';

/** The numbers that the main line has as family and friends. */
export function FamilyAndFriends({ list }: { list: ReturnType<typeof useFamilyNumbers> }) {
  const translate = useText();
  const dispatch = useAppDispatch();
  const msisdn = String(useAppSelector(mainNumber));

  const remove = async (fnfNo: string) => {
    const pressed = await ask({
      title: translate('Confirm'),
      text: `${translate('ConfirmRemoveFnF')}\n${fnfNo}`,
      buttons: [translate('Continue'), translate('Cancel')],
    });
    // `ask` answers with the position of the pressed button in `buttons`. Continue is 0, so
    // Cancel, which is 1, sends nothing.
    if (pressed === 0) dispatch(removeFnFRequest({ fnfNo, msisdn }));
  };

  return (
    <PagedList
      padded
      list={list}
      rowKey={({ number }, at) => `${number} ${at}`}
      renderRow={({ number }) => (
        <NumberRow
          icon="contacts"
          title={number}
          right={
            <IconButton
              icon="close"
              size={20}
              label="Delete"
              about={number}
              onPress={() => remove(number)}
            />
          }
        />
      )}
      empty={
        <EmptyState
          picture={EmptyListIllustration}
          title={translate('Youdonthaveoneyet')}
          text={translate('fnfEmptyMessage')}
        />
      }
    />
  );
}
