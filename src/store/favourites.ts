import { lineApi } from '#/api/lineApi';
import { extractExceptionMessage, failedResponseMessage } from '#/utils/messages';
import { isYes } from '#/utils/values';
import { getSublineFail, getSublineSuccess, KESTREL_SUBLINE_GET } from './actions';
import { type Effect, takeLatest } from './effects';

const loadFavourites: Effect = async (_, { dispatch, signal }) => {
  try {
    const answer = await lineApi.getSubline();
    if (signal.aborted) return;
    if (isYes(answer.status) || answer.message === 'No subline found') {
      dispatch(getSublineSuccess([answer.data?.GetSublinesResult?.SUBLINES ?? []].flat()));
    } else {
      dispatch(getSublineFail({ message: failedResponseMessage(answer) }));
    }
  } catch (failure) {
    if (!signal.aborted) dispatch(getSublineFail({ message: extractExceptionMessage(failure) }));
  }
};

export function watchFavourites() {
  takeLatest(KESTREL_SUBLINE_GET.REQUEST, loadFavourites);
}
