import NetInfo from '@react-native-community/netinfo';

import { AppConfig } from '#/config/appConfig';

// iPhones find out by a request. The library's own goes to a site that some countries block.
NetInfo.configure({
  reachabilityUrl: AppConfig.apiUrl,
  reachabilityTest: async () => true,
});

/** Reports whether the internet can be reached; null while that is not known. Gives the way to stop. */
export const watchReachability = (report: (reachable: boolean | null) => void) =>
  NetInfo.addEventListener(({ isInternetReachable }) => report(isInternetReachable));
