import { appVersion, osType } from '#/platform/device';

/** What the services want to know of the phone. */
export const useDevice = () => ({ appVersion, osType });
