import { getFnFFail, getSavedCardsFail, getSublineFail, root } from './actions';
import { getStore } from './store';

/** Clears the lists that their screens load on opening, so that a broken one is loaded again. */
export function forgetLists() {
  const { dispatch } = getStore()!;
  dispatch(root.updateMiniFeaturedCategories(null));
  for (const forget of [getFnFFail, getSavedCardsFail, getSublineFail]) dispatch(forget());
}
