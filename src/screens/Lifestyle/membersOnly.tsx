import type { ComponentType } from 'react';

import { SignInGate } from '#/components/frames/SignInGate';
import { useAppSelector } from '#/hooks/store';
import { isSignedIn } from '#/store/selectors';

/** A page of the bill-payment market; guests find there what it is for, and the way in. */
export const membersOnly = (Page: ComponentType) =>
  function MembersOnly() {
    return useAppSelector(isSignedIn) ? (
      <Page />
    ) : (
      <SignInGate tx="PayBill" what="your bills" marker="myKestrel" back />
    );
  };
