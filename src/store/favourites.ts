import { lineApi } from '#/api/lineApi';
import { accepted, failureText } from '#/utils/answers';
import { isYes } from '#/utils/values';
import { getSublineFail, getSublineSuccess, KESTREL_SUBLINE_GET, root } from './actions';
import { type Effect, takeLatest } from './effects';
import { getStore } from './store';

/** Reads the user's favourite numbers from the service, and keeps them in the store. */
export async function readFavourites() {
  const answer = await lineApi.getSubline();
  accepted(answer, isYes(answer.status) || answer.message === 'No subline found');
  const favourites = [answer.data?.GetSublinesResult?.SUBLINES ?? []].flat();
  const { dispatch } = getStore()!;
  dispatch(getSublineSuccess(favourites));
  dispatch(root.updateFavouriteNumbers(favourites));
  return favourites;
}

const loadFavourites: Effect = async (_, { dispatch, signal }) => {
  try {
    await readFavourites();
  } catch (failure) {
    if (!signal.aborted) dispatch(getSublineFail({ message: failureText(failure) }));
  }
};

export function watchFavourites() {
  takeLatest(KESTREL_SUBLINE_GET.REQUEST, loadFavourites);
}
