import { StyleSheet } from 'react-native';

import { radius, space } from '#/components/theme';

/** A field is a title above a box. */
export const fieldStyles = StyleSheet.create({
  field: { gap: 6 },
  box: {
    minHeight: 52,
    flexDirection: 'row',
    alignItems: 'center',
    gap: space.s,
    paddingHorizontal: space.l,
    borderRadius: radius.m,
    borderWidth: 1,
  },
});
