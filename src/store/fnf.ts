import type { ApiAnswer } from '#/api/client';
import { type FnfChange, selfcareApi } from '#/api/selfcareApi';
import { extractExceptionMessage, refusalText } from '#/utils/messages';
import { hasCode, isYes, sameNumber } from '#/utils/values';
import * as actions from './actions';
import { type Action, loadingLoad, loadingReset, setSuccess } from './actions';
import { type Effect, type EffectApi, handler, takeEvery } from './effects';
import { sessionToken } from './store';

type ListRequest = Parameters<typeof selfcareApi.getFnFList>[0];

/** The request for the list after a change of it: the service then wants the session's token, too. */
const afterChange = (msisdn: string): ListRequest => ({ access_token: sessionToken(), msisdn });

/** Reads the family and friends of a line. After a failure the list shows the reason. */
async function readNumbers(request: ListRequest, { dispatch }: EffectApi) {
  const answer = await selfcareApi
    .getFnFList(request)
    .catch((failure) => ({ status: 0, message: extractExceptionMessage(failure), data: [] }));
  if (!isYes(answer.status)) {
    return void dispatch(actions.getFnFFail({ message: refusalText(answer) }));
  }
  // `getFnFSuccess` alone would not remove the reason of an earlier failure.
  dispatch(actions.getFnFFail());
  dispatch(actions.getFnFSuccess([answer.data ?? []].flat()));
}

const handleGet: Effect = async ({ data }, api) => {
  api.dispatch(loadingLoad());
  await readNumbers(data, api);
  api.dispatch(loadingReset());
};

type Answer = ApiAnswer & { data?: unknown };
const done = { code: 24290, status: 1, data: { status: 1 } };

/** Sends a change. If its answer is lost, the list shows whether the change was made all the same. */
const changing =
  (send: (change: FnfChange) => Promise<Answer>, listed: boolean) =>
  async (change: FnfChange): Promise<Answer> => {
    const sent = send(change);
    const answer = await sent.catch(() => undefined);
    if (answer?.status !== undefined) return answer;
    const { status, data } = await selfcareApi.getFnFList(afterChange(change.msisdn));
    const found = [data ?? []].flat().some(({ number }) => sameNumber(number, change.fnfNo));
    return isYes(status) && found === listed ? done : sent;
  };

/** Updates the list first, then shows the success. */
const changed =
  (succeeded: () => Action, text: string) =>
  async (_: Answer, api: EffectApi, { msisdn }: FnfChange) => {
    api.dispatch(succeeded());
    await readNumbers(afterChange(msisdn), api);
    api.dispatch(setSuccess(text));
  };

const handleAdd = handler(
  changing(selfcareApi.addFnFList, true),
  actions.addFnFFail,
  changed(actions.addFnFSuccess, 'Successfully, added family and friends number'),
  ({ code, status, data }) =>
    hasCode(code, 24290) && isYes(status) && isYes((data as ApiAnswer | undefined)?.status),
);

const handleRemove = handler(
  changing(selfcareApi.removeFnFList, false),
  actions.removeFnFFail,
  changed(actions.removeFnFSuccess, 'Family and friends number removed successfully.'),
);

export function watchFamilyAndFriends() {
  takeEvery(actions.KESTREL_FNF_GET.REQUEST, handleGet);
  takeEvery(actions.KESTREL_FNF_ADD.REQUEST, handleAdd);
  takeEvery(actions.KESTREL_FNF_REMOVE.REQUEST, handleRemove);
}
