import { AppConstants } from '#/config/appConstants';
import { loadTexts } from '#/i18n/i18n';
import { root } from './actions';
import { storage } from './storage';
import { getStore } from './store';

/**
 * Switches the app to a language and saves the choice. The texts are loaded first, so that
 * the whole screen changes at once. Without them it fails, and the language stays.
 */
export async function changeLanguage(code: string) {
  await loadTexts(code);
  getStore()!.dispatch(root.updateLanguage(code));
  await storage.write(AppConstants.language, code);
}
