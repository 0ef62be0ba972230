import {
  cropSquare,
  mayUse,
  openPhoneSettings,
  pickPicture,
  type PictureSource,
} from '#/platform/pictures';
import { contains, convertBytes } from '#/utils/utilities';
import { ask } from './dialog';
import { Refusal } from './useTask';
import { useText } from './useText';

const types = ['jpeg', 'jpg', 'png', 'JPEG', 'JPG', 'PNG'];
const side = 1500;
const mostMegabytes = 2;

export interface ChosenPicture {
  uri: string;
  type: string;
}

/** Lets the person choose a picture, and gives the square that is fit for an avatar. */
export function usePictureChoice() {
  const translate = useText();

  return async (source: PictureSource): Promise<ChosenPicture | undefined> => {
    const howTo = translate('GrantPermissionToChangeProfilePicture');
    if (!(await mayUse(source))) {
      const buttons: [string, string] = [translate('OK'), translate('Allow')];
      const answer = await ask({ title: translate('PermissionDenied'), text: howTo, buttons });
      if (answer === 1) await openPhoneSettings();
      return undefined;
    }

    const picked = await pickPicture(source).catch(({ message }: Error) => {
      throw new Refusal(`${message}.\n${howTo}`);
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
