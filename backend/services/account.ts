/*
 * Answers the account calls: signing in and out, registration, password resets, and changes of
 * number or e-mail. The longer flows take two calls: the first sends a one-time code under a
 * purpose such as 'sign-in' or 'reset', and the second must check it under the same purpose before
 * anything changes. People, codes, sessions and proven numbers live in call.state, while the time
 * of the last identity check stands on the session. Most refusals are ordinary answers with a
 * result code, but a failed password sign-in and a missing identity check throw Refused.
 */
import { randomInt } from 'node:crypto';

import type { AuthService, EmailSignIn, OtpRequest, SignInAnswer } from '#/api/authApi';
import type { Person } from '../records';
import { Refused } from '../refused';
import type { Call, Implementation } from '../service';
import { type CodeOutcome, isRecent } from '../state';

/** The result codes of the account service for a one-time code that was not accepted. */
export const codeRefusals: Record<Exclude<CodeOutcome, 'accepted'>, number> = {
  wrong: 7039,
  expired: 6113,
  'used up': 7032,
  unknown: 6112,
};

/**
 * This shape carries the reason in a list of errors, unlike the refusals that put a numeric code
 * in message.
 */
const refused = (msg: string) => ({ errors: [{ msg }] });
const noPassword = refused('7023');

/** Checks the rules that the app shows for a new password. */
const isStrong = (password: unknown): password is string =>
  typeof password === 'string' &&
  [/.{8}/, /[A-Z]/, /[a-z]/, /\d/].every((rule) => rule.test(password));

/** The password of a new account also needs a special character. */
const isStrongest = (password: unknown) => isStrong(password) && /[^A-Za-z\d]/.test(password);

/**
 * Keeps the first four and the last three characters, so 60123456789 becomes 6012****789. The
 * number of stars is fixed and does not tell the real length.
 */
const masked = (msisdn: string) => `${msisdn.slice(0, 4)}****${msisdn.slice(-3)}`;

/**
 * The password, code and provider sign-ins all end here once the person is known, so the checks
 * must come before this call. The answer tells whether a PIN is set, but not the PIN itself.
 */
function signIn(call: Call, person: Person): SignInAnswer {
  const { token, refreshToken } = call.state.openSession(person);
  const { id, user, pin } = person;
  return {
    message: 7051,
    token,
    refreshToken,
    user: { userId: id, msisdn: user.MSISDN, email: user.email, status: 1, has_pin: !!pin },
  };
}

/**
 * The id comes from the length of the list: with three people present the next one gets 2003. Ids
 * therefore stay unique only while people are added and not removed. The number becomes a line of
 * the person only if the state knows it as a line.
 */
function addPerson(call: Call, user: Person['user'], password?: string): Person {
  const id = String(2000 + call.state.people.length);
  const lines = call.state.lines.has(user.MSISDN) ? [user.MSISDN] : [];
  // The given user fields are spread last, so they win over the defaults set before them.
  const person = {
    id,
    password,
    lines,
    user: {
      id,
      _id: `r${id}`,
      userId: id,
      profileId: `p${id}`,
      isTarvoUser: lines.length > 0,
      ...user,
    },
  };
  call.state.people.push(person);
  return person;
}

/** Signs in the user of an identity token. A new user gets an account without a real number. */
function signInByProvider(call: Call, token: string): SignInAnswer {
  const email = call.state.vouchedFor(token);
  if (!email) return refused('The identity token is not valid.');
  // The upper bound of randomInt is exclusive, so the random part has eight digits and the number
  // twelve, such as 600012345678. It is used only if no person has the e-mail yet. The mark
  // randomMsisdn later lets editNewNumber skip the identity check.
  const MSISDN = `6000${randomInt(10_000_000, 100_000_000)}`;
  const person =
    call.state.personByEmail(email) ??
    addPerson(call, { MSISDN, email, emailVerified: 0, randomMsisdn: true });
  return signIn(call, person);
}

/** Throws unless the user has just typed their password or a code. For changes of number or e-mail. */
function requireIdentity({ session }: Call) {
  // verifyPassword and verifyTransactionTac write this time. It stands on the session and not on
  // the person, so the proof must come from the session that makes the change.
  if (!isRecent(session.identityProven)) {
    throw new Refused(403, 'Please verify your account first.');
  }
}

export const accountService: Implementation<AuthService> = {
  login(call, request) {
    if ('password' in request) {
      const { email, password } = request as EmailSignIn;
      const person = call.state.personByEmail(email);
      if (!person) throw new Refused(401, { message: 7000 });
      const outcome = call.state.checkSecret('password', person, password);
      // An outcome other than 'wrong' gets 7032, the same code that codeRefusals has for 'used
      // up'.
      if (outcome !== 'accepted') {
        throw new Refused(401, { message: outcome === 'wrong' ? 7009 : 7032 });
      }
      // A correct but expired password opens no session. changePassword clears the mark.
      return person.passwordExpired ? { resetPassword: false } : signIn(call, person);
    }
    const { MSISDN } = request as OtpRequest;
    const person = call.state.personByNumber(MSISDN);
    if (!person) return { message: 7000 };
    // An expired password also stops the sign-in by number, before a code is sent. The answer
    // gives the masked number.
    if (person.passwordExpired) {
      return { message: 7101, user: { email: person.user.email, phone: masked(MSISDN) } };
    }
    const token = call.state.sendCode('sign-in', MSISDN, person);
    return token ? { message: 7031, token } : { message: 6107 };
  },

  loginMobile(call, { hash, otp, msisdn, tac }) {
    if (msisdn) {
      // This form has no hash, so the person is found by number and the code is compared with the
      // latest one for that person and purpose.
      const person = call.state.personByNumber(msisdn);
      if (!person) return { message: 7000 };
      const { outcome } = call.state.checkLatestCode('tac:LOGIN_MOBILE', person, tac);
      return outcome === 'accepted' ? signIn(call, person) : { message: codeRefusals[outcome] };
    }
    // A missing or short code is refused here and never reaches checkCode.
    if (!otp || otp.length < 6) return refused('The code has six digits.');
    // Here the code itself tells who signs in: login gave the person to sendCode, and the accepted
    // code hands that person back.
    const { outcome, code } = call.state.checkCode('sign-in', hash, otp);
    return outcome === 'accepted'
      ? signIn(call, code!.person!)
      : { message: codeRefusals[outcome] };
  },

  googleLogin: (call, { access_token }) => signInByProvider(call, access_token),
  appleLogin: (call, { access_token }) => signInByProvider(call, access_token),
  facebookLogin: (call, { accessToken }) => signInByProvider(call, accessToken),

  logoutSuperApp(call) {
    call.state.closeSession(call.session);
    return { message: 7105 };
  },

  getUser: (call) => ({
    message: 7079,
    result: [{ ...call.person.user, pinReset: !call.person.pin }],
  }),

  sendRegisterOtp(call, { MSISDN }) {
    // Allows 60 and then eight to ten digits, so ten to twelve in all. 60123456789 has nine after
    // the prefix and passes.
    if (!/^60\d{8,10}$/.test(MSISDN)) return { message: 7028 };
    if (call.state.personByNumber(MSISDN)) return { message: 7056 };
    const token = call.state.sendCode('register', MSISDN);
    return token ? { message: 7031, token } : { message: 6107 };
  },

  verifyRegisterOTP(call, { hash, otp }) {
    const { outcome, code } = call.state.checkCode('register', hash, otp);
    if (outcome !== 'accepted') return { message: codeRefusals[outcome] };
    // The proof is stored for the number that the code was sent to, not for one named in the
    // request. registerData accepts only a number with a recent entry here.
    call.state.provenNumbers.set(code!.to, Date.now());
    return { message: 7058 };
  },

  registerData(call, { email, password, MSISDN }) {
    const { state } = call;
    if (!isRecent(state.provenNumbers.get(MSISDN))) return { message: 7059 };
    // The number was free when the code was sent, but it may have been taken since, so it is
    // looked up again along with the e-mail.
    if (state.personByEmail(email) || state.personByNumber(MSISDN)) return { message: 7057 };
    if (!isStrongest(password)) return noPassword;
    addPerson(call, { MSISDN, email, emailVerified: 1 }, password);
    return { message: 7007 };
  },

  forgetPassword(call, { email }) {
    const person = call.state.personByEmail(email);
    if (!person) return { message: 7000 };
    const { MSISDN } = person.user;
    // The code belongs to the person found by e-mail, but the answer shows only the masked number.
    const token = call.state.sendCode('reset', MSISDN, person, person.user.email);
    return token ? { message: 7031, token, user: { phone: masked(MSISDN) } } : { message: 6107 };
  },

  verifyOtp(call, { hash, otp }) {
    // changePassword checks the same hash and code again, so this step uses testCode and must
    // leave the code usable.
    const { outcome } = call.state.testCode('reset', hash, otp);
    return { message: outcome === 'accepted' ? 7072 : codeRefusals[outcome] };
  },

  changePassword(call, { hash, otp, password }) {
    // A weak password is refused before checkCode runs, so the user can try a better one with the
    // same code.
    if (!isStrong(password)) return noPassword;
    const { outcome, code } = call.state.checkCode('reset', hash, otp);
    if (outcome !== 'accepted') return { message: codeRefusals[outcome] };
    const person = code!.person!;
    // The person comes from the accepted code, as there may be no session. The expiry mark must be
    // cleared too, or login would keep refusing the new password.
    call.state.replaceSecret('password', person, password);
    person.passwordExpired = false;
    call.state.endSessions(person);
    return { message: 7037 };
  },

  resetUserPassword(call, { oldPassword, newPassword }) {
    const { state, person, session } = call;
    // The old password is checked first, so the answers about the new one go only to somebody who
    // knows the old one.
    const outcome = state.checkSecret('password', person, oldPassword);
    if (outcome !== 'accepted') return { message: outcome === 'wrong' ? 7013 : 7032 };
    if (newPassword === oldPassword) return { message: 7044 };
    if (!isStrong(newPassword)) return noPassword;
    state.replaceSecret('password', person, newPassword);
    state.endSessions(person, session);
    return { message: 7037 };
  },

  resetPassword(call, { email }) {
    const person = call.state.personByEmail(email);
    if (!person) return { data: { status: 0, message: 'This email address has no account.' } };
    // Only instructions are sent. The password stays as it is until the user goes through
    // forgetPassword and changePassword.
    call.state.send(email, 'Open the KESTREL App and choose "Forgot Password?" to set a new one.');
    return { message: 'We have sent the instructions to your email.', data: { status: 1 } };
  },

  verifyPassword(call, { password }) {
    const outcome = call.state.checkSecret('password', call.person, password);
    if (outcome !== 'accepted') return { message: outcome === 'wrong' ? 5002 : 7032 };
    call.session.identityProven = Date.now();
    return { message: 7084 };
  },

  editNumber(call) {
    const { MSISDN, randomMsisdn } = call.person.user;
    // A generated number cannot receive a code, so there is nothing to send.
    if (randomMsisdn) return { message: 7026 };
    const token = call.state.sendCode('identity', MSISDN, call.person);
    return token ? { message: 7031, token } : { message: 6107 };
  },

  verifyTransactionTac(call, { hash, otp }) {
    // The signed-in person is passed along, unlike at sign-in, where the code has to name the
    // person.
    const { outcome } = call.state.checkCode('identity', hash, otp, call.person);
    if (outcome !== 'accepted') return { message: codeRefusals[outcome] };
    call.session.identityProven = Date.now();
    return { message: 7072 };
  },

  editNewNumber(call, { newMSISDN }) {
    const { state, person } = call;
    // A generated number gets no code.
    if (!person.user.randomMsisdn) requireIdentity(call);
    // The new number must be a known line, must not be the sign-in number of an account and must
    // not be among the lines of another person. The person's own other lines are allowed, so
    // somebody with two lines can switch between them.
    if (!state.lines.has(newMSISDN)) return { message: 7100 };
    if (state.personByNumber(newMSISDN)) return { message: 7060 };
    if (state.people.some((other) => other !== person && other.lines.includes(newMSISDN))) {
      return { message: 7097 };
    }
    const token = state.sendCode('new number', newMSISDN, person);
    return token ? { message: 7061, otp: { token } } : { message: 6107 };
  },

  verifyChangeMSISDN(call, { hash, otp }) {
    const { state, person } = call;
    const { outcome, code } = state.checkCode('new number', hash, otp, person);
    if (outcome !== 'accepted') return { message: codeRefusals[outcome] };
    const MSISDN = code!.to;
    // Somebody may have taken the number between the two calls, so it is looked up again before
    // the change.
    if (state.personByNumber(MSISDN)) return { message: 7089 };
    Object.assign(person.user, { MSISDN, randomMsisdn: false, isTarvoUser: true });
    // A switch to a line that the person already has must not list it twice.
    if (!person.lines.includes(MSISDN)) person.lines.push(MSISDN);
    return { message: 7062 };
  },

  changeEmail(call, { newEmail }) {
    requireIdentity(call);
    if (call.state.personByEmail(newEmail)) return { message: 7063 };
    // The code goes to the new address, so only somebody who can read mail there can finish the
    // change.
    const otpHash = call.state.sendCode('new email', newEmail, call.person);
    return otpHash ? { message: 7064, otpHash } : { message: 6107 };
  },

  verifyChangeEmail(call, request) {
    const { state, person } = call;
    // The request has two forms. One with a code has no hash and is compared with the person's
    // latest code; the other names the code by its hash.
    const { outcome, code } =
      'code' in request
        ? state.checkLatestCode('new email', person, request.code)
        : state.checkCode('new email', request.hash, request.otp, person);
    if (outcome !== 'accepted') return { message: codeRefusals[outcome] };
    if (state.personByEmail(code!.to)) return { message: 7099 };
    Object.assign(person.user, { email: code!.to, emailVerified: 0 });
    return { message: 7065 };
  },

  getTARVOIDRegistrationToken: (call) => ({
    code: 24137,
    data: { access_token: call.state.vouchFor('registration') },
  }),

  TARVOIDRegistration({ state }, { token = '', email = '', password }) {
    // The token has to be one that getTARVOIDRegistrationToken vouched for. No person is added on
    // success: the user only gets a message that tells them to sign up in the app.
    if (state.vouchedFor(token) !== 'registration') return { code: 24140, message: 'Try again.' };
    if (state.personByEmail(email) || !isStrong(password)) {
      const errors = { email: ['Email or password cannot be used.'] };
      return { code: 24141, message_extra: { errors } };
    }
    state.send(email, 'Welcome to your TARVO ID. Sign up in the KESTREL App to use it.');
    return { code: 24147 };
  },
};
