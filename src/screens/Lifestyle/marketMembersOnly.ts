import type { ComponentType } from 'react';

import { membersOnly as gated } from '#/components/frames/membersOnly';

/** A page of the bill-payment market, whose sign-in ends on the home of the app. */
export const marketMembersOnly = (Page: ComponentType) =>
  gated('PayBill', 'your bills', Page, 'myKestrel');
