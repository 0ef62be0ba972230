import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { activationDataUpdate } from '#/store/actions';
import type { ActivationRecord } from '#/store/activation';
import { getStore } from '#/store/store';

/** The activation under way: what is known of the person and the SIM, and the way to add to it. */
export function useActivation() {
  const dispatch = useAppDispatch();
  const record = useAppSelector((state) => state.ekycActivation.data) ?? {};
  const sim = useAppSelector((state) => state.ekycSimSerial.data) ?? undefined;
  return {
    record,
    sim,
    /** Stores a whole new record: what is there by now, with these changes. */
    save(changes: Partial<ActivationRecord>) {
      const { data } = getStore()!.getState().ekycActivation;
      dispatch(activationDataUpdate({ ...data, ...changes }));
    },
  };
}
