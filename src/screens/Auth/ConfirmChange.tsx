import { authApi, type TypedCode } from '#/api/authApi';
import { once } from '#/api/once';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useSuccess } from '#/hooks/useSuccess';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { loginReset, root } from '#/store/actions';
import { refreshPerson } from '#/store/person';
import { amendSession } from '#/store/session';
import { answered, granted, refuse } from '#/utils/answers';
import { hashOf } from '#/utils/hashOf';
import { NavigationService } from '#/utils/navigationService';
import { paymentsEnded } from '#/utils/onePayment';
import { hasCode } from '#/utils/values';
import { refuseCode } from './codeRefusals';
import { OtpScreen } from './OtpScreen';
import { requestEmailCode } from './requestEmailCode';

interface Params {
  /** The new number, and the hash of the code sent to it. */
  number: string;
  token: string;
  /** The new address, and the hash of the code sent to it. */
  email: string;
  emailtoken: string;
}

/** The pages of a change. */
const steps: RouteName[] = [
  'ChangeEmailPassword',
  'editNumberVerification',
  'ChangeEmailAddress',
  'AddNewNumber',
  'newNumberVerification',
];

const failed = { words: 'CHANGED number failed Please try again later' };

/** Asks for the code sent to the new number or e-mail address. The right code makes the change. */
export function ConfirmChange() {
  const router = useRouter();
  const translate = useText();
  const succeed = useSuccess();
  const dispatch = useAppDispatch();
  const { number = '', token, email, emailtoken } = useParams<Params>();
  const liveChat = useAppSelector((state) => state.root.isLiveChatShowGlobal);
  const access_token = useAppSelector((state) => state.auth.token?.accessToken);

  const [signOut, signingOut] = useTask(async () => {
    await authApi.logoutSuperApp({ access_token }).catch(() => {});
    dispatch(loginReset());
    if (liveChat) dispatch(root.updateIsLiveChatShowGlobal(false));
  });

  const changed = { words: email ? 'EMAIL Changed Successfully' : 'NUMBER changed successfully' };

  const sendToNumber = async () => {
    const answer = await authApi.editNewNumber({ newMSISDN: number });
    refuseCode(answer);
    granted(answer, 7061);
    return hashOf(answer);
  };
  const send = async () => {
    const hash = await (email ? requestEmailCode(email) : sendToNumber());
    void succeed({ words: 'OTP sent successfully' });
    return hash;
  };

  const finish = async () => {
    // The session needs the new number, because codes for the PIN are sent to it.
    amendSession(email ? { email } : { msisdn: number });
    void refreshPerson();
    await succeed(changed);
    // A link may have led the user elsewhere. The codes of these pages are used.
    if (!router.isInFront()) return steps.forEach((step) => NavigationService.held()?.back(step));
    const details = 'ProfileDetailsSuperApp';
    if (NavigationService.held()?.isOpen(details)) return router.open(details);
    // The change began elsewhere. Opening the home screen closes its steps.
    router.openOver('SuperMain', details);
  };

  const verify = async (typed: TypedCode) => {
    const change = email ? authApi.verifyChangeEmail : authApi.verifyChangeMSISDN;
    const answer = await answered(once(change, typed));
    const { message, detail } = answer;
    refuse(message, {
      7089: failed,
      7098: detail?.Message ? { words: detail.Message } : failed,
      7099: { words: detail?.Message || 'EMAIL changed failed' },
    });
    refuseCode(answer);

    if (hasCode(message, 7011)) {
      void succeed({ words: `${changed.words} Please try relogin to replicate changes` })
        .then(paymentsEnded)
        .then(() => signOut());
      return;
    }
    granted(answer, 7062, 7065);
    void finish();
  };

  return (
    <OtpScreen
      text={translate(email ? 'EnterTheOTP' : 'EnterTheOTPCode')}
      target={email ?? number}
      hash={email ? emailtoken : token}
      impatient
      countsOnce={!!email}
      busy={signingOut}
      send={send}
      verify={verify}
    />
  );
}
