import { AppConfig, LifestylePaths } from '#/config/appConfig';
import { post } from './client';

/** Joins a path to the service's address with exactly one "/", the id put in for ":ID". */
export const lifestyleAddress = (path: string, id = '') =>
  `${AppConfig.biltroApiUrl}/${path.replace(/^\//, '').replace(':ID', encodeURIComponent(id))}`;

/** Reports a sign-in to the bill-payment service. */
export const checkpoint = (userId: string, token: string) =>
  post(lifestyleAddress(LifestylePaths.checkpoint), { userId }, token);
