import { getFnFFail, getSavedCardsFail, getSublineFail, root } from './actions';
import { getStore } from './store';

/** Forgets the lists that their screens read when they open, so that a broken one is read anew. */
export function forgetLists() {
  const { dispatch } = getStore()!;
  dispatch(root.updateMiniFeaturedCategories(null));
  for (const forget of [getFnFFail, getSavedCardsFail, getSublineFail]) dispatch(forget());
}
