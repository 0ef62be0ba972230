import { watchBexaSession } from './bexaSession';
import { watchEkyc } from './ekyc';
import { watchFavourites } from './favourites';
import { watchFamilyAndFriends } from './fnf';
import { watchLines } from './lines';
import { watchPin } from './pin';
import { watchSavedCards } from './savedCards';
import { watchSession } from './session';
import { watchSignOns } from './signOns';
import { watchStartup } from './startup';
import { watchZuno } from './zuno';

/** Starts every handler that answers a request family, once for the life of the store. */
export function rootEffectHandler() {
  watchSession();
  watchSignOns();
  watchBexaSession();
  watchStartup();
  watchPin();
  watchLines();
  watchFavourites();
  watchFamilyAndFriends();
  watchSavedCards();
  watchEkyc();
  watchZuno();
}
