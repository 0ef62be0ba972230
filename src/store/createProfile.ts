import { ekycApi, type SimSerialRecord, type StudentForm } from '#/api/ekycApi';
import { translate } from '#/i18n/i18n';
import { removeFile } from '#/platform/files';
import { failureText, Refusal, Unconfirmed } from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { successText } from '#/utils/messages';
import { NavigationService } from '#/utils/navigationService';
import * as actions from './actions';
import { type ActivationRecord, isStudentPack } from './activation';
import { type Effect, type EffectApi, handler, tellSuccess } from './effects';
import { markLinesStale } from './lines';
import { type Patience, sendPicture, submit } from './persist';
import { isSignedIn } from './selectors';

/**
 * The user has spent half an hour on the activation by now. So wait for the network first, then
 * ask the user whether to go on.
 */
const patiently: Patience = {
  lasts: 60_000,
  goOn: async () =>
    (await ask({
      kind: 'error',
      title: translate('SimActivation'),
      text: translate('NetworkError'),
      buttons: [translate('TryAgain'), translate('Back')],
      about: 'app',
    })) === 0,
  unclear: () => new Unconfirmed(translate('ActivationNotConfirmed')),
};

/** The records of the activations that are running. Their pictures are kept until they have been sent. */
const underWay = new Set<ActivationRecord>();
/** Whether an activation has been sent. It goes on without its screens then, and its result is told anywhere. */
export const isUnderWay = (record: ActivationRecord) => underWay.has(record);

/**
 * Removes the user's identity papers as soon as they are not needed any more, both from
 * memory and from the phone's storage.
 */
export function forgetPerson(
  { dispatch, getState }: EffectApi,
  record = getState().ekycActivation.data,
) {
  if (record && !underWay.has(record)) {
    for (const { uri } of record.image ?? []) if (uri) removeFile(uri);
  }
  // The next activation may have started already. It has a record of its own, which must stay.
  if (getState().ekycActivation.data === record) dispatch(actions.activationDataReset());
}

const studentForm = (record: ActivationRecord, iccid?: string): StudentForm => ({
  onboarding_id: record.onBoardingID,
  iccid,
  email: record.emailAddress,
  motherMaidenName: record.motherMaidenName,
  studentId: record.studentId,
  yearOfStudy: record.yearOfStudy,
  selectedState: record.selectedState,
  selectedUniv: record.selectedUniv,
  stateName: record.stateName,
  univName: record.univName,
});

/** Called after an activation, also when its result is unknown: the user may have one more line now. */
const readLinesAgain = async ({ getState }: EffectApi) => {
  if (isSignedIn(getState())) await markLinesStale();
};

/** What the page with the result shows. */
export type Result = {
  success?: boolean;
  successTitle?: string;
  successMessage?: string;
  errorTitle?: string;
  errorMessage?: string;
  /** No answer came. The SIM card may be active all the same, and is then among the lines of the user. */
  isLost?: boolean;
};

/** The next page: the result, or the face match of a student. */
type Next =
  | { route: 'SimActivationSuccess'; params: Result }
  | { route: 'FaceRecognition'; params: { fromLectra: boolean; lectraFormData: StudentForm } };

/** The result of an identity check that the user has not passed. */
const notPassed = 2;

/** Creates the profile and returns the next screen: the result, or the face match. */
async function askForProfile(
  api: EffectApi,
  record: ActivationRecord,
  sim: SimSerialRecord | null,
  result: unknown,
): Promise<Next> {
  const iccid = sim?.idorder ?? null;
  // A student may skip the picture, which leaves an entry without a file. After a failed identity
  // check no papers are sent at all.
  const files = (record.image ?? []).filter(({ uri }) => uri && result !== notPassed);
  const documents = await Promise.all(files.map((file) => sendPicture(file, iccid, patiently)));
  const request = {
    onboarding_id: record.onBoardingID ?? null,
    result: typeof result === 'number' ? result : null,
    iccid,
    msisdn: sim?.msisdn ?? null,
    email: record.emailAddress ?? null,
    mother_maiden_name: record.motherMaidenName ?? null,
    home_address: record.homeAddress ?? null,
    university_company_name: record.universityCompanyName ?? null,
    university_company_address: record.universityCompanyAddress ?? null,
    documents,
  };
  const answer = await submit(ekycApi.createProfile, request, patiently);
  api.dispatch(actions.createProfileSuccess(answer));

  if (isStudentPack(sim)) {
    const lectraFormData = studentForm(record, sim?.idorder);
    return { route: 'FaceRecognition', params: { fromLectra: true, lectraFormData } };
  }
  const successTitle = translate('ActivationSuccessful');
  const successMessage = successText(answer, translate('ActivationMessage3'));
  return { route: 'SimActivationSuccess', params: { success: true, successTitle, successMessage } };
}

/**
 * The user waits on a separate screen, which the next screen then replaces. A user who has left the waiting
 * screen gets a dialog, wherever they are. They may have started to activate another SIM card meanwhile. Ends when the
 * user has read the result, or has left the face match.
 */
export const createProfile: Effect = async ({ data }, api) => {
  const { ekycActivation, ekycSimSerial } = api.getState();
  const record = ekycActivation.data ?? {};
  const sim = ekycSimSerial.data;
  if (underWay.has(record)) return;
  underWay.add(record);
  const navigator = NavigationService.held();
  const step = navigator?.current()?.key;
  // The site for the identity check may answer late, when a link has led the user elsewhere.
  const wait = navigator?.isIn('ekyc') ? navigator.open('EkycCreateProfile') : undefined;
  if (!wait) navigator?.leave('ekyc');
  else {
    // Going back from the waiting screen leaves the activation, because all its steps are done.
    NavigationService.whenClosed(wait, () => {
      if (navigator?.current()?.key === step) navigator?.leave('ekyc');
    });
  }
  const next = await askForProfile(api, record, sim, data).catch((failure): Next => {
    api.dispatch(actions.createProfileFail());
    const errorTitle = failure instanceof Refusal ? failure.title : undefined;
    const isLost = failure instanceof Unconfirmed;
    return {
      route: 'SimActivationSuccess',
      params: { errorTitle, errorMessage: failureText(failure), isLost },
    };
  });
  await readLinesAgain(api);
  underWay.delete(record);
  // The face match adds to the record of a student, unless the next activation has begun.
  const isOver = next.route !== 'FaceRecognition' || api.getState().ekycActivation.data !== record;
  if (isOver) forgetPerson(api, record);

  if (navigator?.current()?.key === wait) {
    if (wait) navigator?.back(wait);
    return visit(next);
  }
  // A link may have opened a page on top of the waiting screen and the steps below it.
  if (wait && navigator?.isOpen(wait)) navigator.leave('ekyc');
  await tellElsewhere(next);
};

/** Opens the result or the face match, and waits until the user has left that screen. */
async function visit({ route, params }: Next) {
  NavigationService.navigate(route, params);
  const key = NavigationService.getCurrentRoute()?.key;
  await new Promise<void>((resolve) => {
    const stop = NavigationService.watch(() => {
      if (NavigationService.getCurrentRoute()?.key === key) return;
      stop();
      resolve();
    });
  });
}

async function tellElsewhere(next: Next) {
  if (next.route === 'FaceRecognition') {
    const buttons: [string, string] = [translate('Continue'), translate('Back')];
    const text = translate('FaceScanIsMissing');
    const pressed = await ask({
      kind: 'warning',
      title: translate('SimActivation'),
      text,
      buttons,
      about: 'app',
    });
    if (pressed === 0) await visit(next);
    return;
  }
  const { success, successMessage, errorMessage, isLost } = next.params;
  await ask({
    kind: success ? 'success' : isLost ? 'warning' : 'error',
    title: translate(success ? 'ActivationSuccessful' : 'SimActivation'),
    text: success ? successMessage : errorMessage,
    buttons: [translate('OK')],
    about: 'app',
  });
}

export const activateStudentSim: Effect = (action, api) => {
  const { ekycActivation, ekycSimSerial } = api.getState();
  // A student who is late for the face match may have started to activate another SIM card.
  const isLatest = ekycSimSerial.data?.idorder === (action.data as StudentForm).iccid;
  const record = (isLatest && ekycActivation.data) || {};
  underWay.add(record);
  return handler(
    (form: StudentForm) =>
      submit(ekycApi.activateStudentSim, form, patiently)
        .finally(() => readLinesAgain(api))
        .finally(() => underWay.delete(record)),
    actions.lectraActivateSIMFail,
    (answer) => {
      forgetPerson(api, record);
      api.dispatch(actions.lectraActivateSIMSuccess(answer));
      tellSuccess(answer, api);
    },
  )(action, api);
};
