/*
 * Handles PINs and the TACs that guard them. `requestTac` sends a code, and `pinverifyTAC` records
 * its success in the session, either as an unlocked wallet or as an accepted hash. `updatePin`
 * later needs that hash, while `createPin` and `verifySublineTac` check the latest code
 * themselves. A code sent to one of the user's other lines can unlock that line's wallet but can't
 * change the PIN.
 */
import type { PinService } from '#/api/pinApi';
import type { Implementation } from '../service';
import { codeRefusals } from './account';

/**
 * The PIN has to be text: '012345' passes, while the number 12345 would have lost its zero.
 */
const isPin = (pin: unknown) => typeof pin === 'string' && /^\d{6}$/.test(pin);
const refused = (message: string) => ({ status: 0, message });

const closed = refused('Registration is closed. Please sign up with your mobile number.');

/** The purpose of a TAC that unlocks an e-wallet or a new PIN. */
const selfcare = 'tac:REQUEST_SELFCARE_TAC';
const types = ['LOGIN_MOBILE', 'REGISTRATION_SELFCARE', 'REQUEST_ADD_SUBLINE'];

export const pinService: Implementation<PinService> = {
  validatePin(call, { pinCode }) {
    const outcome = call.state.checkSecret('pin', call.person, pinCode);
    return { message: { accepted: 4038, wrong: 4037, locked: 7032 }[outcome] };
  },

  /** Also for users who have no PIN yet. */
  resetPIN: (call) => ({ message: call.person ? 4039 : 4037 }),

  /** Sends a selfcare code to the number in `tacData`, and all others to the registered number. */
  requestTac(call, { type = '', msisdn, tacData }) {
    if (type === 'REGISTRATION_SELFCARE') return closed;
    const purpose = `tac:${type}`;
    if (purpose !== selfcare && !types.includes(type)) return refused('Unknown type of TAC');
    // Somebody who is logging in is found by the number given, and for the other types it is the
    // person of the call.
    const person =
      type === 'LOGIN_MOBILE' ? call.state.personByNumber(String(msisdn)) : call.person;
    if (!person) return refused('User not found');
    const { MSISDN } = person.user;
    const asked = purpose === selfcare ? tacData?.msisdn : MSISDN;
    // A number other than the registered one must be a line of the user, which `ownLine` checks.
    const to = asked === MSISDN ? MSISDN : String(call.ownLine(asked).msisdn);
    const token = call.state.sendCode(purpose, to, person);
    return token ? { message: 7031, token, accessToken: token } : { message: 6107 };
  },

  pinverifyTAC(call, { hash, otp }) {
    const { session, person } = call;
    // The code was accepted before, but the change was refused. The user can correct the change.
    if (hash && session.acceptedHashes.has(hash)) return { message: 7072 };
    const { outcome, code } = call.state.checkCode('tac:', hash, otp, person);
    if (outcome !== 'accepted') return { message: codeRefusals[outcome] };
    // Unlocks the wallet of the line that received the code, not of all the user's lines. The time
    // stored here is what `takeFromWallet` tests for age.
    if (code!.purpose === selfcare) session.walletTacs.set(code!.to, Date.now());
    // Keeps the hash for `updatePin`, but only if the code went to the registered number.
    if (code!.to === person.user.MSISDN) session.acceptedHashes.add(code!.hash);
    return { message: 7072 };
  },

  createPin(call, { newPinCode, tac }) {
    const { person } = call;
    if (!isPin(newPinCode)) return refused('The PIN must have 6 digits.');
    // A first PIN can be set without a TAC. Replacing one needs a TAC, and a TAC that is given is
    // checked in either case.
    if (person.pin || tac) {
      const { outcome, code } = call.state.checkLatestCode(selfcare, person, tac);
      // A selfcare code may have gone to another line of the user, which isn't enough to set the
      // PIN.
      if (outcome !== 'accepted' || code!.to !== person.user.MSISDN) {
        return refused('The TAC is wrong or has expired.');
      }
    }
    call.state.replaceSecret('pin', person, newPinCode);
    return { status: 1, message: 'Your PIN has been set.' };
  },

  updatePin(call, { newPinCode, oldPinCode, hash }) {
    const { person, session } = call;
    if (!isPin(newPinCode)) return refused('The PIN must have 6 digits.');
    if (!session.acceptedHashes.has(hash)) return refused('The TAC is wrong or has expired.');
    const outcome = call.state.checkSecret('pin', person, oldPinCode);
    if (outcome === 'locked')
      return refused('Too many wrong PINs. Please try again in 10 minutes.');
    if (outcome === 'wrong') return refused('The current PIN is wrong.');
    // The hash is used up only by a successful change, so after a wrong current PIN the user can
    // try again without a new TAC.
    session.acceptedHashes.delete(hash);
    call.state.replaceSecret('pin', person, newPinCode);
    return { status: 1, message: 'Your PIN has been changed.' };
  },

  registerSelfcare: () => closed,

  verifySublineTac({ state, person }, { verificationData, registrationData }) {
    const { tac } = verificationData;
    const { outcome } = state.checkLatestCode('tac:REQUEST_ADD_SUBLINE', person, tac);
    if (outcome !== 'accepted') return refused('The TAC is wrong or has expired.');
    const { SubMsisdn, NickName } = registrationData;
    const number = String(SubMsisdn);
    if (!state.lines.has(number)) return refused('This number cannot be added.');
    // Removes an earlier entry for the number, so adding it again changes its nickname and moves
    // it to the end instead of listing it twice.
    const others = (person.favourites ?? []).filter(
      ({ SubLineMSISDN }) => SubLineMSISDN !== number,
    );
    person.favourites = [...others, { SubLineMSISDN: number, NickName: String(NickName ?? '') }];
    return { status: 1, message: 'The number has been added to your favourites.' };
  },
};
