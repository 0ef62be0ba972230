import { authApi } from '#/api/authApi';
import { useParams } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/store';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { loginRequest } from '#/store/actions';
import { hasCode } from '#/utils/values';
import { refuseCode } from './codeRefusals';
import { OtpScreen } from './OtpScreen';
import { signInMarkers, type StepMarkers } from './returnMarkers';

interface Params extends StepMarkers {
  token: string;
  number: string;
}

/** The second step of a sign-in by mobile number. */
export function Otp() {
  const translate = useText();
  const succeed = useSuccess();
  const dispatch = useAppDispatch();
  const { token, number = '', ...markers } = useParams<Params>();
  const signingIn = useAppSelector((state) => state.common.isLoading);

  const send = async () => {
    const answer = await authApi.login({ MSISDN: number });
    refuseCode(answer);
    if (!hasCode(answer.message, 7031)) return undefined;
    void succeed('OTP sent to number');
    return answer.token;
  };

  return (
    <OtpScreen
      text={translate('EnterTheOTPCode')}
      target={number}
      hash={token}
      busy={signingIn}
      send={send}
      verify={(otp, hash) => void dispatch(loginRequest({ hash, otp, ...signInMarkers(markers) }))}
    />
  );
}
