import { useWindowDimensions } from 'react-native';

/** The phone is set to letters so large that what stands side by side needs more room. */
export const useLargeType = () => useWindowDimensions().fontScale > 1.4;
