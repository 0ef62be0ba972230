import { authApi, type TypedCode } from '#/api/authApi';
import { once } from '#/api/once';
import { Button } from '#/components/Button';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppSelector } from '#/hooks/useAppStore';
import { useSuccess } from '#/hooks/useSuccess';
import { useText } from '#/hooks/useText';
import { mainNumber } from '#/store/selectors';
import { granted } from '#/utils/answers';
import { hashOf } from '#/utils/hashOf';
import { refuseCode } from './codeRefusals';
import { OtpScreen } from './OtpScreen';

interface Params {
  /** For a change of the number: the hash of the code, and the number that the code was sent to. */
  token: string;
  number: string;
  /** For a change of the e-mail address: the hash of the code. */
  hash: string;
}

/** Asks for a code sent to the registered number before number or e-mail address is changed. */
export function IdentityCode() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const { token, number, hash: emailHash } = useParams<Params>();
  const registered = useAppSelector(mainNumber);

  const send = async () => {
    const answer = await authApi.editNumber({ MSISDN: number });
    refuseCode(answer);
    granted(answer, 7031);
    void succeed({ words: 'OTP sent to number' });
    return hashOf(answer);
  };

  const verify = async (typed: TypedCode) => {
    const answer = await once(authApi.verifyTransactionTac, typed);
    refuseCode(answer);
    granted(answer, 7072);
  };

  return (
    <OtpScreen
      text={translate('EnterTheOTPCode')}
      target={emailHash ? registered : number}
      hash={emailHash ?? token}
      send={send}
      verify={verify}
      proceed={() => router.open(emailHash ? 'ChangeEmailAddress' : 'AddNewNumber')}
    >
      {!!number && (
        <Button
          preset="plain"
          text="Verify with password ?"
          onPress={() => router.open('ChangeEmailPassword', { editNumber: 'from' })}
        />
      )}
    </OtpScreen>
  );
}
