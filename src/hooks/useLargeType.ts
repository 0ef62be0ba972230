import { useWindowDimensions } from 'react-native';

/** Whether the phone's letters are set so large that elements side by side need more room. */
export const useLargeType = () => useWindowDimensions().fontScale > 1.4;
