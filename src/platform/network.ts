import NetInfo from '@react-native-community/netinfo';

import { AppConfig } from '#/config/appConfig';

// iPhones test the connection with a request. The library's own address is blocked in some countries.
NetInfo.configure({
  reachabilityUrl: AppConfig.apiUrl,
  reachabilityTest: async () => true,
});

/**
 * Calls `report` with whether the internet can be reached; null = unknown. Returns a function that
 * unsubscribes.
 */
export const watchReachability = (report: (reachable: boolean | null) => void) =>
  NetInfo.addEventListener(({ isInternetReachable }) => report(isInternetReachable));
