import { type FnfChange, type FnfNumbers, type FnfRecord, selfcareApi } from '#/api/selfcareApi';
import { accepted, failureText, made, noByCode } from '#/utils/answers';
import { hasCode, isYes, recordsIn } from '#/utils/values';
import * as actions from './actions';
import { loadingLoad, loadingReset, setSuccess } from './actions';
import { type Effect, type EffectApi, handler, takeEvery } from './effects';
import { sessionToken } from './store';

type ListRequest = Parameters<typeof selfcareApi.getFnFList>[0];

/** Reads the family and friends of a line. After a failure the list shows the reason. */
async function readNumbers(request: ListRequest, { dispatch }: EffectApi) {
  try {
    const answer = await selfcareApi.getFnFList(request);
    accepted(answer);
    const { data } = answer;
    const list = (data as FnfRecord | undefined)?.data ?? (data as FnfNumbers | undefined);
    // `getFnFSuccess` alone would not remove the reason of an earlier failure.
    dispatch(actions.getFnFFail());
    dispatch(actions.getFnFSuccess(recordsIn(list).filter(({ number }) => number)));
  } catch (failure) {
    dispatch(actions.getFnFFail({ message: failureText(failure) }));
  }
}

const handleGet: Effect = async ({ data }, api) => {
  api.dispatch(loadingLoad());
  await readNumbers(data, api);
  api.dispatch(loadingReset());
};

/** However a change went, the list is then read again. The service wants the session's token for that, too. */
const thenRead =
  (change: Effect): Effect =>
  async (action, api) => {
    await change(action, api);
    const { msisdn } = action.data as FnfChange;
    await readNumbers({ access_token: sessionToken(), msisdn }, api);
  };

const handleAdd = handler(
  (change: FnfChange) =>
    made(
      selfcareApi.addFnFList(change),
      ({ code, status, data }) => hasCode(code, 24290) && isYes(status) && isYes(data?.status),
      noByCode(),
    ),
  actions.addFnFFail,
  (_, { dispatch }) => {
    dispatch(actions.addFnFSuccess());
    dispatch(setSuccess('Successfully, added family and friends number'));
  },
);

const handleRemove = handler(
  (change: FnfChange) => made(selfcareApi.removeFnFList(change)),
  actions.removeFnFFail,
  (_, { dispatch }) => {
    dispatch(actions.removeFnFSuccess());
    dispatch(setSuccess('Family and friends number removed successfully.'));
  },
);

export function watchFamilyAndFriends() {
  takeEvery(actions.KESTREL_FNF_GET.REQUEST, handleGet);
  takeEvery(actions.KESTREL_FNF_ADD.REQUEST, thenRead(handleAdd));
  takeEvery(actions.KESTREL_FNF_REMOVE.REQUEST, thenRead(handleRemove));
}
