import type { ComponentType } from 'react';

import { useAppSelector } from '#/hooks/useAppStore';
import type { TextKey } from '#/i18n/types';
import { isSignedIn } from '#/store/selectors';
import { SignInGate } from './SignInGate';

/**
 * Returns a screen that shows `Page` to signed-in users only. Guests may get there by a link or a push message, and
 * are asked to sign in. `marker` tells the sign-in which screen to open afterwards.
 */
export const membersOnly = (tx: TextKey, what: string, Page: ComponentType, marker?: string) =>
  function MembersOnly() {
    return useAppSelector(isSignedIn) ? (
      <Page />
    ) : (
      <SignInGate tx={tx} what={what} marker={marker} back />
    );
  };
