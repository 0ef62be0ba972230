import { once } from '#/api/once';
import { type ChangedPin, type NewPin, pinApi } from '#/api/pinApi';
import { translate } from '#/i18n/i18n';
import { answered, isTurnedDown, Warning } from '#/utils/answers';
import { hashOf } from '#/utils/hashOf';
import { NavigationService } from '#/utils/navigationService';
import { hasCode, isYes } from '#/utils/values';
import * as actions from './actions';
import type { TacRequest, WrappedTacRequest } from './actions';
import { type Effect, handler, takeEvery, tellSuccess } from './effects';
import { refreshPerson } from './person';
import { amendSession } from './session';

/** A PIN can't be read, so it is sent with `once`: after a lost answer the same PIN can be sent again. */
async function createPin(request: NewPin) {
  const answer = await answered(once(pinApi.createPin, request));
  if (isYes(answer.status) || request.tac) return answer;
  // The user may have chosen the first PIN on another phone meanwhile.
  const person = await refreshPerson();
  if (person?.pinReset === false) throw new Warning(translate('PinIsThere'));
  return answer;
}

const handlePinCreate = handler(createPin, actions.pinFailed, (answer, api) => {
  // The PIN screen uses `has_pin` to decide where it leads back to.
  amendSession({ has_pin: true });
  api.dispatch(actions.pinSuccess(answer));
  tellSuccess(answer, api, 'PinIsSet');
});

const handlePinUpdate = handler(
  (request: ChangedPin) => answered(once(pinApi.updatePin, request)),
  actions.pinFailed,
  (answer, api) => {
    api.dispatch(actions.pinSuccess(answer));
    tellSuccess(answer, api, 'PinIsSet');
  },
);

const unwrap = (request: TacRequest | WrappedTacRequest): TacRequest =>
  'payload' in request ? request.payload : request;

/** Opens the screen that checks the code. Its params depend on the kind of request. */
function openVerification(request: TacRequest, hash?: string) {
  const { type, msisdn, tacData, registrationData, onSelect } = request;
  const params = {
    REQUEST_ADD_SUBLINE: {
      verifySubline: true,
      msisdn: tacData?.msisdn,
      type,
      requestTACData: tacData,
      registrationData,
      onSelect,
    },
    REGISTRATION_SELFCARE: {
      verifyRegistrationSelfcare: true,
      msisdn,
      type,
      registrationData,
      token: hash,
    },
    LOGIN_MOBILE: { verifyKestrel: true, msisdn, type },
  }[type ?? ''];
  if (params) NavigationService.navigate('VerifyTAC', params);
}

const handleRequestTac: Effect = (action, api) => {
  const page = NavigationService.getCurrentRoute()?.key;
  return handler(
    async (data: TacRequest | WrappedTacRequest) => {
      const { redirect: _, onSelect: __, ...request } = unwrap(data);
      try {
        return await pinApi.requestTac(request);
      } catch (failure) {
        if ('payload' in data && !isTurnedDown(failure)) data.onLost?.();
        throw failure;
      }
    },
    actions.requestTacFail,
    (answer, { dispatch }, data: TacRequest | WrappedTacRequest) => {
      dispatch(actions.requestTacSuccess(answer));
      const hash = hashOf(answer);
      if ('payload' in data) return data.onResponse?.(hash ?? '');
      // The user may have gone elsewhere meanwhile, for example to pay.
      const isHere = page === NavigationService.getCurrentRoute()?.key;
      if (data.redirect && isHere) openVerification(data, hash);
    },
    ({ status, message }) => isYes(status) || hasCode(message, 7031),
  )(action, api);
};

const handleRegistration = handler(
  pinApi.registerSelfcare,
  actions.registrationFail,
  (answer, api) => {
    api.dispatch(actions.registrationSuccess());
    tellSuccess(answer, api);
  },
);

type NewFavourite = Parameters<typeof pinApi.verifySublineTac>[0];

const handleVerifySubline = handler(
  (request: NewFavourite) => answered(once(pinApi.verifySublineTac, request)),
  actions.verifySublineTACFail,
  (answer, api) => {
    api.dispatch(actions.verifySublineTACSuccess(answer));
    tellSuccess(answer, api, { words: 'Successfully, added number as favourite' });
  },
  ({ status, message }) => isYes(status) || hasCode(message, 7072),
);

export function watchPin() {
  takeEvery(actions.PIN.CREATE, handlePinCreate);
  takeEvery(actions.PIN.UPDATE, handlePinUpdate);
  takeEvery(actions.REQUEST_TAC.REQUEST, handleRequestTac);
  takeEvery(actions.REGISTRATION.REQUEST, handleRegistration);
  takeEvery(actions.KESTREL_SELFCARE_VERIFY_SUBLINE_TAC.REQUEST, handleVerifySubline);
}
