import { getStore } from '#/store/store';
import { NavigationService, type Params } from '#/utils/navigationService';

/** What lies over the screens leads into the self-care area, once its home has been there. */
export function openOverlaid(route: string, params?: Params) {
  if (getStore()!.getState().root.navigationRedux) NavigationService.navigate(route, params);
}
