import { useWindowDimensions } from 'react-native';

import { useLargeType } from './useLargeType';

/** Whether elements side by side have little room: the phone is narrow, or its letters are large. */
export const useNarrow = () => {
  const isLarge = useLargeType();
  return useWindowDimensions().width < 360 || isLarge;
};
