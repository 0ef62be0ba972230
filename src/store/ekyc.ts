import type { ApiAnswer } from '#/api/client';
import {
  ekycApi,
  type IdCheckRequest,
  type RefundRequest,
  type SimSerialRecord,
  type StudentForm,
  uploadDocument,
} from '#/api/ekycApi';
import { once, type ServiceFunction } from '#/api/once';
import { translate } from '#/i18n/i18n';
import { removeFile, removeLeftovers } from '#/platform/files';
import {
  accepted,
  failureText,
  isFinal,
  isTold,
  made,
  Refusal,
  Unconfirmed,
} from '#/utils/answers';
import { ask } from '#/utils/dialog';
import { NavigationService, type Params } from '#/utils/navigationService';
import { untilTold } from '#/utils/onePayment';
import { isYes } from '#/utils/values';
import * as actions from './actions';
import {
  type ActivationRecord,
  isStudentPack,
  type PickedFile,
  type RefundAttachment,
} from './activation';
import {
  type Effect,
  type EffectApi,
  handler,
  takeEvery,
  takeLatest,
  tellSuccess,
  untilRead,
} from './effects';
import { markLinesStale } from './lines';
import { persist, type Patience } from './persist';
import { isSignedIn } from './selectors';

/**
 * Sends a form until the service says yes or no. Forms with the same contents have one key, so that the service
 * carries them out only once. `typed` is the part of the form that counts for this, if not all of it.
 */
const submit = <Form extends object, Answer extends ApiAnswer>(
  send: ServiceFunction<Form, Answer>,
  form: Form,
  patience?: Patience,
  typed?: object,
) => persist(() => made(once(send, form, typed)), patience);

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

/**
 * Sends a picture for a later request. When no answer comes, that request hasn't been sent, so nothing is uncertain:
 * the user reads that the network failed, and can try again.
 */
const sendPicture = (file: PickedFile, iccid: string | null, patience?: Patience) =>
  persist(() => uploadDocument(file, iccid ?? ''), patience).catch((failure) => {
    throw failure instanceof Unconfirmed ? new Refusal(translate('NetworkError')) : failure;
  });

/** The records of the activations that are running. Their pictures are kept until they have been sent. */
const underWay = new Set<ActivationRecord>();
/** Whether an activation has been sent. It goes on without its screens then, and its result is told anywhere. */
export const isUnderWay = (record: ActivationRecord) => underWay.has(record);

/**
 * Removes the user's identity papers as soon as they are not needed any more, both from
 * memory and from the phone's storage.
 */
function forgetPerson({ dispatch, getState }: EffectApi, record = getState().ekycActivation.data) {
  if (record && !underWay.has(record)) {
    for (const { uri } of record.image ?? []) if (uri) removeFile(uri);
  }
  // The next activation may have started already. It has a record of its own, which must stay.
  if (getState().ekycActivation.data === record) dispatch(actions.activationDataReset());
}

// ——— The SIM card and its new owner ———

const checkSerial = handler(
  (iccid: string) => ekycApi.checkSimSerial({ iccid }),
  actions.simSerialValidateFail,
  ({ data }, api) => {
    // A link may have led the user to another page meanwhile. The serial number stays typed for their return.
    if (NavigationService.getCurrentRoute()?.routeName !== 'ScanBarcodeIntro') return;
    // The next activation must not see the user data of the last one.
    forgetPerson(api);
    api.dispatch(actions.simSerialValidateSuccess(data!));
    const isFamily = !!data!.msisdnList?.length;
    NavigationService.navigate(isFamily ? 'SimPackDetailFamilyPlan' : 'SimPackDetail');
  },
  ({ status, data }) => isYes(status) && !!data?.idorder,
);

/**
 * Checks the number of the user's document. The result stays with the activation, and the summary of the document tells
 * it when the user sees that page.
 */
const checkId =
  (
    failed: (reason: unknown) => actions.Action,
    succeeded: (answer: ApiAnswer) => actions.Action,
  ): Effect =>
  async ({ data }, { dispatch, getState, signal }) => {
    const request: IdCheckRequest = data;
    let result: actions.Action;
    let idCheck: ActivationRecord['idCheck'];
    dispatch(actions.loadingLoad());
    try {
      const answer = await ekycApi.checkIdWithPlan(request);
      accepted(answer);
      result = succeeded(answer);
      // Only a student's plan may not be for everybody.
      idCheck = { passed: answer.data?.eligible !== false };
    } catch (failure) {
      result = failed(failure);
      if (!isTold(failure)) {
        idCheck = { passed: false, refusal: failureText(failure), isLost: !isFinal(failure) };
      }
    }
    // A newer check is still running.
    if (signal.aborted) return;
    dispatch(result);
    dispatch(actions.loadingReset());
    const { ekycActivation, ekycSimSerial } = getState();
    const record = ekycActivation.data;
    // The user may have begun another activation meanwhile. A message can open these pages without a SIM card.
    const isSame =
      (record?.idNumber ?? '') === request.id_number &&
      (ekycSimSerial.data?.idorder ?? null) === request.iccid;
    if (isSame) dispatch(actions.activationDataUpdate({ ...record, idCheck }));
  };

// ——— The profile, and what follows it ———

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

interface Next {
  route: RouteName;
  params: Params;
}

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
  const params = { success: true, successTitle, successMessage: answer.message };
  return { route: 'SimActivationSuccess', params };
}

/**
 * The user waits on a separate screen, which the next screen then replaces. A user who has left the waiting
 * screen gets a dialog, wherever they are. They may have started to activate another SIM card meanwhile. Ends when the
 * user has read the result, or has left the face match.
 */
const createProfile: Effect = async ({ data }, api) => {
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

async function tellElsewhere({ route, params }: Next) {
  const { success, successMessage, errorMessage, isLost } = params as Record<string, string>;
  if (route === 'FaceRecognition') {
    const buttons: [string, string] = [translate('Continue'), translate('Back')];
    const text = translate('FaceScanIsMissing');
    const pressed = await ask({
      kind: 'warning',
      title: translate('SimActivation'),
      text,
      buttons,
      about: 'app',
    });
    if (pressed === 0) await visit({ route, params });
    return;
  }
  await ask({
    kind: success ? 'success' : isLost ? 'warning' : 'error',
    title: translate(success ? 'ActivationSuccessful' : 'SimActivation'),
    text: success ? successMessage : errorMessage,
    buttons: [translate('OK')],
    about: 'app',
  });
}

const activateStudentSim: Effect = (action, api) => {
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

export type RefundFormPayload = Omit<RefundRequest, 'image'> & { image: RefundAttachment };

const requestRefund = handler(
  async ({ image, ...form }: RefundFormPayload) => {
    const request = { ...form, image: await sendPicture(image, form.iccid) };
    const unclear = () => new Unconfirmed(translate('RefundNotConfirmed'));
    return submit(ekycApi.requestRefund, request, { unclear }, form);
  },
  actions.refundFormFail,
  (answer, api, { image }: RefundFormPayload) => {
    removeFile(image.uri);
    api.dispatch(actions.refundFormSuccess(answer));
    tellSuccess(answer, api);
  },
);

// ——— Lists and logs ———

/** Loads a list for a form. */
const list = <Entry, Request>(
  request: (data: Request) => Promise<ApiAnswer & { data?: Entry }>,
  failed: (reason: unknown) => actions.Action,
  succeeded: (data: unknown) => actions.Action,
) => handler(request, failed, ({ data }, { dispatch }) => void dispatch(succeeded(data ?? [])));

/** Sends a log in the background. The user sees no error. */
const log =
  <RecordType>(
    store: (record: RecordType) => Promise<unknown>,
    failed: () => actions.Action,
    succeeded: (answer: unknown) => actions.Action,
  ): Effect =>
  ({ data }, { dispatch }) =>
    store(data).then(
      (answer) => void dispatch(succeeded(answer)),
      () => void dispatch(failed()),
    );

/** The end of the session waits until this has ended and the user has read how. */
const told =
  (effect: Effect): Effect =>
  (action, api) =>
    untilTold(Promise.resolve(effect(action, api)).then(() => untilRead(api)));

export function watchEkyc() {
  // An activation that was interrupted may have left pictures of identity papers.
  removeLeftovers();
  takeLatest(actions.EKYC_SIM_SERIAL_VALIDATE.REQUEST, checkSerial);
  takeLatest(
    actions.EKYC_VALIDATE_ID_WITH_PLAN.REQUEST,
    checkId(actions.validateIdWithPlanFail, actions.validateIdWithPlanSuccess),
  );
  takeLatest(
    actions.LECTRA_VALIDATE_ID_WITH_PLAN.REQUEST,
    checkId(actions.lectraValidateIdWithPlanFail, actions.lectraValidateIdWithPlanSuccess),
  );
  takeEvery(actions.EKYC_CREATE_PROFILE.REQUEST, told(createProfile));
  takeEvery(actions.LECTRA_ACTIVATE_SIM.REQUEST, told(activateStudentSim));
  takeEvery(actions.EKYC_REFUND_FORM.REQUEST, told(requestRefund));
  takeLatest(
    actions.EKYC_COUNTRY.REQUEST,
    list(ekycApi.getCountries, actions.countryFail, actions.countrySuccess),
  );
  takeLatest(
    actions.EKYC_PLAN_SETTING.REQUEST,
    list(ekycApi.getPlanSetting, actions.planSettingFail, actions.planSettingSuccess),
  );
  takeLatest(
    actions.LECTRA_STATE.REQUEST,
    list(ekycApi.getStudentStates, actions.stateFail, actions.stateSuccess),
  );
  // When the user chooses two states quickly, only the universities of the second one count.
  takeLatest(
    actions.LECTRA_UNIV.REQUEST,
    list(ekycApi.getUniversities, actions.univFail, actions.univSuccess),
  );
  takeEvery(
    actions.EKYC_STORE_LOG.REQUEST,
    log(ekycApi.storeLog, actions.storeLogFail, actions.storeLogSuccess),
  );
  takeEvery(
    actions.EKYC_STORE_SDK_LOG.REQUEST,
    log(ekycApi.storeSdkLog, actions.storeSdkLogFail, actions.storeSdkLogSuccess),
  );
}
