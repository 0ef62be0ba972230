import type { ApiAnswer } from '#/api/client';
import type { FavouriteNumber } from '#/api/lineApi';
import { type ChangedPin, type NewPin, pinApi } from '#/api/pinApi';
import { translate } from '#/i18n/i18n';
import { isTurnedDown } from '#/utils/answers';
import { NavigationService } from '#/utils/navigationService';
import { secretSender } from '#/utils/secretSender';
import { hasCode, isYes, sameNumber } from '#/utils/values';
import * as actions from './actions';
import type { TacRequest, WrappedTacRequest } from './actions';
import { handler, takeEvery, tellSuccess } from './effects';
import { readFavourites } from './favourites';
import { refreshPerson } from './person';
import { amendSession } from './session';

const counts = async (pinCode: string) =>
  hasCode((await pinApi.validatePin({ pinCode })).message, 4038);
const send = secretSender(counts, 'PinIsSet');
const isGood = ({ status }: ApiAnswer) => isYes(status);

async function setPin(pin: string, request: () => Promise<ApiAnswer>): Promise<ApiAnswer> {
  const { answer, told } = await send(pin, request, isGood);
  if (isGood(answer)) return answer;
  // An answer without a status doesn't say whether the PIN was set, but the PIN itself does.
  const isSet = told ?? (answer.status === undefined && (await counts(pin)) && 'PinIsSet');
  return isSet ? { status: 1, message: translate(isSet) } : answer;
}

async function createPin(request: NewPin) {
  const answer = await setPin(request.newPinCode, () => pinApi.createPin(request));
  if (isGood(answer) || request.tac) return answer;
  // The user may have chosen the first PIN on another phone meanwhile.
  const person = await refreshPerson();
  const isThere = person && !isYes(person.pinReset);
  return isThere ? { status: 1, message: translate('PinIsThere') } : answer;
}

const handlePinCreate = handler(createPin, actions.pinFailed, (answer, api) => {
  // The PIN screen uses `has_pin` to decide where it leads back to.
  amendSession({ has_pin: true });
  api.dispatch(actions.pinSuccess(answer));
  tellSuccess(answer, api);
});

const handlePinUpdate = handler(
  (request: ChangedPin) => setPin(request.newPinCode, () => pinApi.updatePin(request)),
  actions.pinFailed,
  (answer, api) => {
    api.dispatch(actions.pinSuccess(answer));
    tellSuccess(answer, api);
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

const handleRequestTac = handler(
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
    const hash = answer.hash || answer.token;
    if ('payload' in data) data.onResponse?.(hash ?? '');
    else if (data.redirect) openVerification(data, hash);
  },
  ({ status, message }) => isYes(status) || hasCode(message, 7031),
);

const handleRegistration = handler(
  pinApi.registerSelfcare,
  actions.registrationFail,
  (answer, api) => {
    api.dispatch(actions.registrationSuccess());
    tellSuccess(answer, api);
  },
);

type NewFavourite = Parameters<typeof pinApi.verifySublineTac>[0];

/** Adds a favourite number. A lost answer, or a no to the second request, may follow when it was added. */
async function addFavourite(request: NewFavourite): Promise<ApiAnswer> {
  const sent = pinApi.verifySublineTac(request);
  const answer = await sent.catch(() => undefined);
  if (answer && isGood(answer)) return answer;
  const { SubMsisdn, NickName } = request.registrationData;
  const isThere = ({ SubLineMSISDN, NickName: name }: FavouriteNumber) =>
    sameNumber(SubLineMSISDN, SubMsisdn) && name === NickName;
  const favourites = await readFavourites().catch(() => []);
  return favourites.some(isThere)
    ? { status: 1, message: translate('FavouriteNumberIsThere') }
    : sent;
}

const handleVerifySubline = handler(addFavourite, actions.verifySublineTACFail, (answer, api) => {
  api.dispatch(actions.verifySublineTACSuccess(answer));
  tellSuccess(answer, api);
});

export function watchPin() {
  takeEvery(actions.PIN.CREATE, handlePinCreate);
  takeEvery(actions.PIN.UPDATE, handlePinUpdate);
  takeEvery(actions.REQUEST_TAC.REQUEST, handleRequestTac);
  takeEvery(actions.REGISTRATION.REQUEST, handleRegistration);
  takeEvery(actions.KESTREL_SELFCARE_VERIFY_SUBLINE_TAC.REQUEST, handleVerifySubline);
}
