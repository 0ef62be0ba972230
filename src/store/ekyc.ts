import type { ApiAnswer } from '#/api/client';
import { ekycApi, type IdCheckRequest, type RefundRequest } from '#/api/ekycApi';
import { translate } from '#/i18n/i18n';
import { removeFile, removeLeftovers } from '#/platform/files';
import { accepted, failureText, isFinal, isTold, Unconfirmed } from '#/utils/answers';
import { NavigationService } from '#/utils/navigationService';
import { untilTold } from '#/utils/onePayment';
import { isYes } from '#/utils/values';
import * as actions from './actions';
import type { ActivationRecord, RefundAttachment } from './activation';
import { activateStudentSim, createProfile, forgetPerson } from './createProfile';
import { type Effect, handler, takeEvery, takeLatest, tellSuccess, untilRead } from './effects';
import { sendPicture, submit } from './persist';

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

// ——— The refund ———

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
