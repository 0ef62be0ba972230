/*
 * Fetches the saved cards with the session token and the account's profile id. The request action
 * and direct callers share one read function.
 */
import { paymentApi } from '#/api/paymentApi';
import { refusalText } from '#/utils/messages';
import { isYes, recordsIn } from '#/utils/values';
import { getSavedCardsFail, getSavedCardsSuccess, KESTREL_SAVED_CARDS } from './actions';
import { takeLatest } from './effects';
import { accountProfileId } from './selectors';
import { getStore, sessionToken } from './store';

/**
 * Numbers the reads: if read 2 starts while read 1 is pending, answer 1 finds 2 here and is
 * dropped, even if it is a refusal.
 */
let requests = 0;

/** Reads the signed-in user's saved cards. Without an answer the store keeps the known ones. */
export async function readSavedCards() {
  const { dispatch, getState } = getStore()!;
  const request = ++requests;
  const answer = await paymentApi.getSavedCards({
    access_token: sessionToken(),
    profile_id: accountProfileId(getState()),
  });
  if (request !== requests) return undefined;
  const { status, data } = answer;
  if (!isYes(status) || !data) {
    dispatch(getSavedCardsFail());
    throw new Error(refusalText(answer));
  }
  const cards = recordsIn(data.data?.SavedCardListResult?.SavedCardList);
  dispatch(getSavedCardsSuccess(cards));
  return cards;
}

export function watchSavedCards() {
  takeLatest(KESTREL_SAVED_CARDS.REQUEST, async () => {
    // Nobody waits for the result here, so the error that direct callers get is swallowed.
    await readSavedCards().catch(() => {});
  });
}
