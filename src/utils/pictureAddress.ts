import { AppConfig } from '#/config/appConfig';
import { AppConstants } from '#/config/appConstants';

const { region, bucket } = AppConstants.s3Credentials;
const storage =
  AppConfig.objectStorageUrl ??
  (process.env.EXPO_PUBLIC_S3_REGION
    ? `https://s3.${region}.amazonaws.com`
    : AppConfig.apiUrl.replace(/\/$/, ''));

/** The address of a picture in the object storage. */
export const concatImageURL = (key: string) => `${storage}/${bucket}/${key}`;
