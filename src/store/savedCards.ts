import { paymentApi } from '#/api/paymentApi';
import { isYes } from '#/utils/values';
import { getSavedCardsFail, getSavedCardsSuccess, KESTREL_SAVED_CARDS } from './actions';
import { type Effect, takeLatest } from './effects';
import { accountProfileId } from './selectors';

/** Loads the cards of the signed-in person. Without an answer those that are known stay. */
const loadSavedCards: Effect = async (_, { dispatch, getState, signal }) => {
  const request = { profile_id: accountProfileId(getState()) };
  const answer = await paymentApi.getSavedCards(request).catch(() => undefined);
  if (signal.aborted || !answer) return;
  const { status, data } = answer;
  if (isYes(status) && data) {
    dispatch(getSavedCardsSuccess([data.data?.SavedCardListResult?.SavedCardList ?? []].flat()));
  } else {
    dispatch(getSavedCardsFail());
  }
};

export function watchSavedCards() {
  takeLatest(KESTREL_SAVED_CARDS.REQUEST, loadSavedCards);
}
