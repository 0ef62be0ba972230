/*
 * Joins the store's family and friends with the action that reads them, in the form that a list
 * page takes. `read` only dispatches, so the rows arrive later through `data`.
 */
import { keptList } from '#/hooks/keptList';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { getFnFRequest } from '#/store/actions';
import { mainNumber } from '#/store/selectors';

/** The family and friends of the main line, whichever line is selected. */
export function useFamilyNumbers() {
  const dispatch = useAppDispatch();
  const msisdn = String(useAppSelector(mainNumber));
  const { data, message } = useAppSelector((state) => state.fnf);
  const isBusy = useStoreBusy();
  const read = async () => void dispatch(getFnFRequest({ msisdn }));
  // A message counts as a failure only without rows, so numbers that are already there stay
  // visible.
  return keptList(data, read, { loaded: !isBusy, failure: data.length ? null : message });
}
