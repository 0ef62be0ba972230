/*
 * Requests further sign-in codes and hands the typed code to the store. The check is part of the
 * dispatched `loginRequest`, so a refusal doesn't reach `OtpScreen` as an error thrown by
 * `verify`: it arrives through the store's alert, as `dead`. The return markers from the route
 * parameters travel along with the login.
 */
import { authApi, type OtpAnswer } from '#/api/authApi';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useBackKey } from '#/hooks/useBackKey';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { loginRequest } from '#/store/actions';
import { granted } from '#/utils/answers';
import { isDead, refuseCode } from './codeRefusals';
import { OtpScreen } from './OtpScreen';
import { signInMarkers, type StepMarkers } from './returnMarkers';

interface Params extends StepMarkers {
  token: string;
  number: string;
}

/** The second step of a sign-in by mobile number. */
export function Otp() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const dispatch = useAppDispatch();
  const { token, number = '', ...markers } = useParams<Params>();
  const signingIn = useStoreBusy();
  // Ends the countdown in `OtpScreen`, so that the user can request another code at once.
  const dead = useAppSelector((state) => isDead(state.alert.error.code));

  useBackKey(() => router.open('SuperMain'));

  // The returned hash replaces the old one in `OtpScreen`, so the next typed code is sent with it.
  const send = async () => {
    const answer = (await authApi.login({ MSISDN: number })) as OtpAnswer;
    refuseCode(answer);
    const { token: next } = granted(answer, 7031);
    void succeed({ words: 'OTP sent to number' });
    return next;
  };

  return (
    <OtpScreen
      text={translate('EnterTheOTPCode')}
      target={number}
      hash={token}
      busy={signingIn}
      dead={dead}
      send={send}
      verify={(typed) => void dispatch(loginRequest({ ...typed, ...signInMarkers(markers) }))}
    />
  );
}
