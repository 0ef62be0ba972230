import { watchFavourites } from './favourites';
import { watchLines } from './lines';
import { watchPin } from './pin';
import { watchSession } from './session';

/** Starts every handler that answers a request family, once for the life of the store. */
export function rootEffectHandler() {
  watchSession();
  watchPin();
  watchLines();
  watchFavourites();
}
