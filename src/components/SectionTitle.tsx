import type { ComponentProps } from 'react';

import { Text } from './Text';

/** The title of a part of a page, to which a screen reader can jump. */
export const SectionTitle = (props: Omit<ComponentProps<typeof Text>, 'role'>) => (
  <Text preset="heading" {...props} role="heading" aria-level={2} />
);
