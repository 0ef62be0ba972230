import type { AuthService, EmailSignIn, LoginSession, OtpRequest } from '#/api/authApi';
import type { Call, Implementation } from '../service';
import type { CodeOutcome, Person } from '../state';

/** The account service's word for a code that was not accepted. */
export const codeRefusals: Record<Exclude<CodeOutcome, 'accepted'>, number> = {
  wrong: 7039,
  expired: 6113,
  'used up': 7032,
  unknown: 6112,
};

function signIn(call: Call, person: Person): LoginSession {
  const { token } = call.state.openSession(person);
  const { id, user, pin } = person;
  return {
    message: 7051,
    token,
    refreshToken: `r-${token}`,
    user: { userId: id, msisdn: user.MSISDN, email: user.email, status: 1, has_pin: !!pin },
  };
}

export const account: Implementation<AuthService> = {
  login(call, request) {
    if ('password' in request) {
      const { email, password } = request as EmailSignIn;
      const person = call.state.personByEmail(email);
      if (!person) return { message: 7000 };
      return person.password === password ? signIn(call, person) : { message: 7009 };
    }
    const { MSISDN } = request as OtpRequest;
    const person = call.state.personByNumber(MSISDN);
    if (!person) return { message: 7000 };
    const token = call.state.sendCode('sign-in', MSISDN, person);
    return token ? { message: 7031, token } : { message: 6107 };
  },

  loginMobile(call, { hash, otp }) {
    if (!otp || otp.length < 6) return { errors: [{ msg: 'otp' }] } as unknown as LoginSession;
    const { outcome, code } = call.state.checkCode('sign-in', hash, otp);
    return outcome === 'accepted'
      ? signIn(call, code!.person!)
      : ({ message: codeRefusals[outcome] } as LoginSession);
  },

  logoutSuperApp(call) {
    call.state.sessions.delete(call.session.token);
    return { message: 7105 };
  },

  getUser: (call) => ({
    message: 7079,
    result: [{ ...call.person.user, pinReset: !call.person.pin }],
  }),
};
