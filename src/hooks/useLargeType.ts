import { useWindowDimensions } from 'react-native';

import { useTextScales } from './useTextScales';

/** Whether the phone's letters are set so large that elements side by side need more room. */
export function useLargeType() {
  const scales = useTextScales();
  return useWindowDimensions().fontScale > 1.4 && scales;
}
