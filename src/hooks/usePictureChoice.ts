import type { TextKey } from '#/i18n/types';
import { firstBytes, removeFile } from '#/platform/files';
import { keepCopy } from '#/platform/photoLibrary';
import {
  asJpeg,
  cropSquare,
  mayUse,
  openPhoneSettings,
  pickPicture,
  type PictureSource,
} from '#/platform/pictures';
import type { PickedFile } from '#/store/activation';
import { Refusal } from '#/utils/answers';
import { fileTypeOf, tellingBytes } from '#/utils/fileType';
import { contains, convertBytes } from '#/utils/utilities';
import { ask } from '#/utils/dialog';
import { useText } from './useText';

const types = ['jpeg', 'jpg', 'png', 'JPEG', 'JPG', 'PNG'];
const side = 1500;
const mostMegabytes = 2;

export interface ChosenPicture {
  uri: string;
  type: string;
}

/** Whether the camera or the library may be used; if not, says why and leads to the phone's settings. */
function useLeave(howTo: TextKey) {
  const translate = useText();
  return async (source: PictureSource) => {
    if (await mayUse(source)) return true;
    const buttons: [string, string] = [translate('OK'), translate('Allow')];
    const text = translate(howTo);
    const answer = await ask({ title: translate('PermissionDenied'), text, buttons });
    if (answer === 1) await openPhoneSettings();
    return false;
  };
}

/** Lets the person choose a picture, and gives the square that is fit for an avatar. */
export function usePictureChoice() {
  const translate = useText();
  const mayTake = useLeave('GrantPermissionToChangeProfilePicture');

  return async (source: PictureSource): Promise<ChosenPicture | undefined> => {
    if (!(await mayTake(source))) return undefined;
    const picked = await pickPicture(source).catch(({ message }: Error) => {
      throw new Refusal(`${message}.\n${translate('GrantPermissionToChangeProfilePicture')}`);
    });
    if (!picked) return undefined;
    if (!contains(picked.type, types)) throw new Refusal(translate('ErrorImageFormatInvalid'));

    const cropped = await cropSquare(picked, side).catch(() => {
      throw new Refusal(translate('ErrorParsingImage'));
    });
    if (Number(convertBytes(cropped.bytes)) > mostMegabytes) {
      throw new Refusal(translate('ErrorImageMaxSize'));
    }
    return { uri: cropped.uri, type: picked.type };
  };
}

/** The type of a file, by what it begins with. */
const detectFileType = async (path: string) => fileTypeOf(await firstBytes(path, tellingBytes));

interface DocumentOptions {
  /** A new photo also goes into the phone's library. */
  keep?: boolean;
  /** The picture goes inside a request: it is always made small, and comes with its content. */
  inline?: boolean;
}

interface ChosenDocument extends PickedFile {
  size: number;
  type: string;
  /** As Base64, for a picture that is `inline`. */
  base64?: string;
}

/**
 * Lets the person choose a picture of a document, which keeps its edges. A large one, or one that the
 * services don't read, becomes a JPEG that can still be read.
 */
export function useDocumentChoice({ keep = false, inline = false }: DocumentOptions = {}) {
  const translate = useText();
  const mayTake = useLeave('PermissionDeniedMessage');

  return async (source: PictureSource): Promise<ChosenDocument | undefined> => {
    if (!(await mayTake(source))) return undefined;
    const unread = () => {
      throw new Refusal(translate('ErrorParsingImage'));
    };
    const picked = await pickPicture(source, 'whole').catch(unread);
    if (!picked) return undefined;
    if (keep && source === 'camera') await keepCopy(picked.uri).catch(() => {});

    const { name, size = Infinity } = picked;
    const type = (await detectFileType(picked.uri).catch(unread))?.mime ?? '';
    if (!type.startsWith('image/')) throw new Refusal(translate('ErrorImageFormatInvalid'));
    const isFit = !inline && /jpeg|png/.test(type) && Number(convertBytes(size)) <= mostMegabytes;
    if (isFit) return { name, path: picked.uri, uri: picked.uri, size, type };

    const { uri, base64 } = await asJpeg(picked).catch(unread);
    removeFile(picked.uri);
    const bytes = Math.floor(base64.length * 0.75);
    const file = { name, path: uri, uri, size: bytes, type: 'image/jpeg' };
    return inline ? { ...file, base64 } : file;
  };
}
