import { lineApi } from '#/api/lineApi';
import { accepted, failureText } from '#/utils/answers';
import { isYes } from '#/utils/values';
import { getSublineFail, getSublineSuccess, KESTREL_SUBLINE_GET } from './actions';
import { type Effect, takeLatest } from './effects';

/** Reads the user's favourite numbers from the service. */
export async function readFavourites() {
  const answer = await lineApi.getSubline();
  accepted(answer, isYes(answer.status) || answer.message === 'No subline found');
  return [answer.data?.GetSublinesResult?.SUBLINES ?? []].flat();
}

const loadFavourites: Effect = async (_, { dispatch, signal }) => {
  try {
    const favourites = await readFavourites();
    if (!signal.aborted) dispatch(getSublineSuccess(favourites));
  } catch (failure) {
    if (!signal.aborted) dispatch(getSublineFail({ message: failureText(failure) }));
  }
};

export function watchFavourites() {
  takeLatest(KESTREL_SUBLINE_GET.REQUEST, loadFavourites);
}
