import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import {
  activationDataUpdate,
  lectraValidateIdWithPlanRequest,
  validateIdWithPlanRequest,
} from '#/store/actions';
import type { ActivationRecord } from '#/store/activation';
import { getStore } from '#/store/store';

/** Returns the current activation: the data of the user, the SIM card, and `save` to add data. */
export function useActivation() {
  const dispatch = useAppDispatch();
  const record = useAppSelector((state) => state.ekycActivation.data) ?? {};
  const sim = useAppSelector((state) => state.ekycSimSerial.data) ?? undefined;
  /** Adds the changes to the latest record in the store, which may be newer than `record`. */
  const save = (changes: Partial<ActivationRecord>) => {
    const { data } = getStore()!.getState().ekycActivation;
    dispatch(activationDataUpdate({ ...data, ...changes }));
  };
  return {
    record,
    sim,
    save,
    /** Asks whether the SIM card may be activated for this document. The result is then `record.idCheck`. */
    checkHolder(idNumber: string, isStudent?: boolean) {
      save({ idCheck: undefined });
      const ask = isStudent ? lectraValidateIdWithPlanRequest : validateIdWithPlanRequest;
      const { documentType: id_type } = record;
      dispatch(ask({ iccid: sim?.idorder ?? null, id_number: idNumber, id_type }));
    },
  };
}
