/*
 * Calls the watch functions one after another and waits for none of them. Those of the session and
 * the saved cards attach handlers to action types, while `watchSignOns` tells the API client how
 * to read and renew tokens.
 */
import { watchBexaSession } from './bexaSession';
import { watchEkyc } from './ekyc';
import { watchFavourites } from './favourites';
import { watchFamilyAndFriends } from './fnf';
import { watchLines } from './lines';
import { watchPassword } from './password';
import { watchPin } from './pin';
import { watchSavedCards } from './savedCards';
import { watchSession } from './session';
import { watchSignOns } from './signOns';
import { watchStartup } from './startup';
import { watchZuno } from './zuno';

/** Starts the effects of all request families. Called once for each store. */
export function rootEffectHandler() {
  watchSession();
  watchSignOns();
  watchBexaSession();
  watchStartup();
  watchPassword();
  watchPin();
  watchLines();
  watchFavourites();
  watchFamilyAndFriends();
  watchSavedCards();
  watchEkyc();
  watchZuno();
}
