import type { ComponentType } from 'react';

import { useAppSelector } from '#/hooks/useAppStore';
import type { TextKey } from '#/i18n/types';
import { isSignedIn } from '#/store/selectors';
import { SignInGate } from './SignInGate';

/**
 * A page that has nothing for guests, whom a link or a message may lead there all the same. The sign-in leads
 * back to the place that `marker` names.
 */
export const membersOnly = (tx: TextKey, what: string, Page: ComponentType, marker?: string) =>
  function MembersOnly() {
    return useAppSelector(isSignedIn) ? (
      <Page />
    ) : (
      <SignInGate tx={tx} what={what} marker={marker} back />
    );
  };
