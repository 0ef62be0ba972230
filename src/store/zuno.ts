import type { ApiAnswer } from '#/api/client';
import { zunoApi } from '#/api/zunoApi';
import { zunoPointApi } from '#/api/zunoPointApi';
import { refusalText } from '#/utils/messages';
import { isYes } from '#/utils/values';
import * as actions from './actions';
import type { Action } from './actions';
import { type Effect, handler, takeEvery, takeLatest } from './effects';
import { handleZunoLogin } from './signOns';

/** For requests that the user has not started: the result is only stored in the slice. */
const quietly =
  <Answer extends ApiAnswer>(
    request: (data: never) => Promise<Answer>,
    succeeded: (answer: Answer) => Action,
    failed: (reason: unknown) => Action,
    isGood: (answer: Answer) => unknown = () => true,
  ): Effect =>
  async ({ data }, { dispatch }) => {
    try {
      const answer = await request(data as never);
      dispatch(isGood(answer) ? succeeded(answer) : failed(refusalText(answer)));
    } catch (failure) {
      dispatch(failed(failure));
    }
  };

/** The points of the signed-in user. */
const readPoints = async () => {
  const { pointAmount, ...answer } = await zunoPointApi.getMemberPointsBalance();
  return { ...answer, data: pointAmount };
};

/** Whether the points for an ad were credited. Only a refusal has a `status`, and good answers may lack `data`. */
export const isCredited = ({ status }: ApiAnswer) => status == null || isYes(status);

/** The requests of the points programme that go through the store. */
export function watchZuno() {
  takeLatest(actions.ZUNO_LOGIN.REQUEST, ({ data }, { dispatch }) =>
    handleZunoLogin(data as { token: string }, dispatch),
  );
  takeLatest(
    actions.ZUNO_GETADSLIST.REQUEST,
    handler(
      zunoApi.getAds,
      actions.getAdsListFail,
      (answer, { dispatch }) =>
        void dispatch(actions.getAdsListSuccess({ ...answer, page: answer.page ?? 1 })),
      ({ data }) => Array.isArray(data),
    ),
  );
  takeLatest(
    actions.ZUNO_REWARDLIST.REQUEST,
    handler(
      (page: number) => zunoApi.getRewards({ page }),
      actions.getRewardListFail,
      ({ data }, { dispatch }) => void dispatch(actions.getRewardListSuccess({ data })),
      ({ data }) => !!data,
    ),
  );
  takeEvery(
    actions.ZUNO_PROCESS_POINTS.REQUEST,
    handler(
      zunoApi.creditPoints,
      actions.processPointsFail,
      (answer, { dispatch }) => void dispatch(actions.processPointsSuccess(answer)),
      isCredited,
    ),
  );
  takeEvery(
    actions.ZUNO_REDEEM_REWARD.REQUEST,
    handler(
      zunoApi.redeemReward,
      actions.redeemRewardFail,
      ({ message = '' }, { dispatch }) => void dispatch(actions.redeemRewardSuccess({ message })),
    ),
  );
  takeLatest(
    actions.ZUNO_GET_LOYALTY_POINTS.REQUEST,
    quietly(
      readPoints,
      ({ data = 0 }) => actions.getLoyaltyPointsSuccess({ data }),
      actions.getLoyaltyPointsFail,
      ({ data }) => data !== undefined,
    ),
  );
  takeLatest(
    actions.ZUNO_GET_LANDING_URL.REQUEST,
    quietly(
      zunoApi.getLandingAddress,
      actions.getLandingUrlListSuccess,
      actions.getLandingUrlListFail,
    ),
  );
  takeEvery(
    actions.ZUNO_RECORD_PARTIAL_WATCHED.REQUEST,
    quietly(
      zunoApi.recordPartialWatch,
      actions.recordPartialWatchedSuccess,
      actions.recordPartialWatchedFail,
    ),
  );
  takeLatest(
    actions.ZUNO_REWARD_DETAILS.REQUEST,
    quietly(
      zunoApi.getRewardDetails,
      actions.getRewardDetailsListSuccess,
      actions.getRewardDetailsListFail,
    ),
  );
}
