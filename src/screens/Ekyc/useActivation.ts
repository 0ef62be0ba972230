import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { activationDataUpdate } from '#/store/actions';
import type { ActivationRecord } from '#/store/activation';
import { getStore } from '#/store/store';

/** Returns the current activation: the data of the user, the SIM card, and `save` to add data. */
export function useActivation() {
  const dispatch = useAppDispatch();
  const record = useAppSelector((state) => state.ekycActivation.data) ?? {};
  const sim = useAppSelector((state) => state.ekycSimSerial.data) ?? undefined;
  return {
    record,
    sim,
    /** Adds the changes to the latest record in the store, which may be newer than `record`. */
    save(changes: Partial<ActivationRecord>) {
      const { data } = getStore()!.getState().ekycActivation;
      dispatch(activationDataUpdate({ ...data, ...changes }));
    },
  };
}
