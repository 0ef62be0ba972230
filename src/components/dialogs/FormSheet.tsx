import type { ComponentProps } from 'react';

import { Sheet } from './Sheet';

/** A short form in a sheet over the screen. Only its own buttons close it, so that typed text isn't lost. */
export const FormSheet = (props: Omit<ComponentProps<typeof Sheet>, 'closedBy'>) => (
  <Sheet {...props} closedBy="cross" />
);
