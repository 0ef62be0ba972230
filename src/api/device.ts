import { appVersion, osType, systemVersion } from '#/platform/device';

/** What the services want to know about the phone. */
export const device = { appVersion, osType, systemVersion };
