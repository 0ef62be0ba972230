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
import { ask } from '#/utils/dialog';
import { fileTypeOf, tellingBytes } from '#/utils/fileType';
import { contains, convertBytes } from '#/utils/utilities';
import { useText } from './useText';

const types = ['jpeg', 'jpg', 'png', 'JPEG', 'JPG', 'PNG'];
const side = 1500;
const mostMegabytes = 2;

export interface ChosenPicture {
  uri: string;
  type: string;
}

/**
 * Resolves to true when the camera or the photo library may be used. Otherwise a dialog says how to allow
 * it, and offers to open the phone's settings.
 */
function usePermission(howTo: TextKey) {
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

/** Lets the user choose a picture, and returns a square that fits an avatar. */
export function usePictureChoice() {
  const translate = useText();
  const mayTake = usePermission('GrantPermissionToChangeProfilePicture');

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

/** The type of a file, taken from its first bytes. */
const detectFileType = async (path: string) => fileTypeOf(await firstBytes(path, tellingBytes));

interface DocumentOptions {
  /** Also saves a new photo in the phone's library. */
  keep?: boolean;
  /** The picture is sent inside a request: it is always made small, and returned with its content. */
  inline?: boolean;
  /** Follows the phone's own words when it could not hand over a picture. */
  advice?: TextKey;
}

interface ChosenDocument extends PickedFile {
  size: number;
  type: string;
  /** Only for a picture that is `inline`. */
  base64?: string;
}

/**
 * Lets the user choose a picture of a document, which is not cropped. A large picture, or one in a format
 * that the services can't read, becomes a JPEG that is still readable.
 */
export function useDocumentChoice({ keep, inline, advice }: DocumentOptions = {}) {
  const translate = useText();
  const mayTake = usePermission('PermissionDeniedMessage');

  return async (source: PictureSource): Promise<ChosenDocument | undefined> => {
    if (!(await mayTake(source))) return undefined;
    const unread = () => {
      throw new Refusal(translate('ErrorParsingImage'));
    };
    const picked = await pickPicture(source, 'whole').catch(({ message }: Error) => {
      if (!advice) return unread();
      throw new Refusal(`${message}.\n${translate(advice)}`);
    });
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
