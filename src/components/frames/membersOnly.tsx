import type { ComponentProps, ComponentType } from 'react';

import { useAppSelector } from '#/hooks/useAppStore';
import type { TextKey } from '#/i18n/types';
import { isSignedIn } from '#/store/selectors';
import { SignInGate } from './SignInGate';

/**
 * Returns a screen that shows `Page` to signed-in users only. Guests may get there by a link or a push message, and
 * are asked to sign in. `gate` has further props for what they see.
 */
export const membersOnly = (
  tx: TextKey,
  what: string,
  Page: ComponentType,
  gate?: Partial<ComponentProps<typeof SignInGate>>,
) =>
  function MembersOnly() {
    return useAppSelector(isSignedIn) ? (
      <Page />
    ) : (
      <SignInGate tx={tx} what={what} back {...gate} />
    );
  };
