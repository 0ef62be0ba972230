import NetInfo from '@react-native-community/netinfo';

/** Reports whether the internet can be reached; null while that is not known. Gives the way to stop. */
export const watchReachability = (report: (reachable: boolean | null) => void) =>
  NetInfo.addEventListener(({ isInternetReachable }) => report(isInternetReachable));
