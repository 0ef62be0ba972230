import { AppConfig } from '#/config/appConfig';
import { filePart } from '#/platform/filePart';
import { upload } from './client';

export interface UploadAnswer {
  /** `key` is the stored object's name in the object storage. */
  postResponse: { key: string };
}

/** Uploads a picture of the signed-in user to the object storage. */
export async function uploadImage({ uri, type }: { uri: string; type: string }) {
  const form = new FormData();
  form.append('file', await filePart(uri, `${Date.now()}.${type}`, 'image/jpeg'));
  return upload<UploadAnswer>(AppConfig.uploadUrl, form);
}
