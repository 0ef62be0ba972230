import type { ComponentProps } from 'react';

import { Text } from './Text';

/** The title of a section of a page. A screen reader can jump to it. */
export const SectionTitle = (props: Omit<ComponentProps<typeof Text>, 'role'>) => (
  <Text preset="heading" {...props} role="heading" aria-level={2} />
);
