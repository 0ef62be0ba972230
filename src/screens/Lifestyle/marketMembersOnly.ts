import type { ComponentType } from 'react';

import { membersOnly as gated } from '#/components/frames/membersOnly';

/** Shows a page of the bill-payment market to signed-in users only. After the sign-in, the app's home opens. */
export const marketMembersOnly = (Page: ComponentType) =>
  gated('PayBill', 'your bills', Page, { marker: 'myKestrel', market: true });
