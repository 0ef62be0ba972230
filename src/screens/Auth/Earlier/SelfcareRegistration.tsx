import { sessionApi } from '#/api/sessionApi';
import { Header } from '#/components/frames/Header';
import { Screen } from '#/components/frames/Screen';
import { colors } from '#/components/theme';
import { useParams, useRouter } from '#/hooks/navigation';
import { useAppDispatch, useAppSelector } from '#/hooks/useAppStore';
import { useStoreBusy } from '#/hooks/useStoreBusy';
import { useStoreRequest } from '#/hooks/useStoreRequest';
import { useTask } from '#/hooks/useTask';
import { useText } from '#/hooks/useText';
import { registrationRequest, requestTacRequest } from '#/store/actions';
import { accepted, Refusal } from '#/utils/answers';
import { RegistrationEnd } from './RegistrationEnd';
import { RegistrationFields } from './RegistrationFields';
import { useRegistration } from './useRegistration';

interface Params {
  /** The number was just verified with a TAC. The access token in its answer is the proof. */
  byPassTAC: boolean;
  msisdn: string;
}

/** Registers a self-care account for a mobile number, once a TAC has proven it. */
export function SelfcareRegistration() {
  const router = useRouter();
  const translate = useText();
  const dispatch = useAppDispatch();
  const send = useStoreRequest();
  const { byPassTAC, msisdn: proven = '' } = useParams<Params>();
  const accessToken = useAppSelector((state) => state.tac.data?.accessToken);
  const busy = useStoreBusy();
  const bypass = !!byPassTAC && !!accessToken;
  const registration = useRegistration({ msisdn: proven }, true);
  const { form, refusal } = registration;

  const [submit, checking] = useTask(async () => {
    const wrong = refusal();
    if (wrong) throw new Refusal(translate(wrong));
    const { data } = await sessionApi.subscriberProfile({ msisdn: form.msisdn });
    if (data) accepted(data);

    const registrationData = {
      msisdn: form.msisdn,
      first_name: form.firstName.trim(),
      last_name: form.lastName.trim(),
      email: form.email.trim(),
      password: form.password,
    };
    if (bypass) {
      const proof = { access_token: accessToken, by_pass_tac: true };
      // Also closes the TAC screen from which the registration was opened.
      send(registrationRequest({ ...registrationData, ...proof }), () => router.backBy(2));
    } else if (router.isInFront()) {
      // Elsewhere, the screen for the TAC would open over what the user does there.
      const type = 'REGISTRATION_SELFCARE';
      const { msisdn } = form;
      dispatch(requestTacRequest({ registrationData, msisdn, type, redirect: true }));
    }
  });

  return (
    <Screen
      header={<Header tx="SelfCareRegistration" />}
      background={colors.surface}
      busy={busy || checking}
    >
      <RegistrationFields {...registration} fixedNumber={bypass} />
      <RegistrationEnd {...registration} signIn="Login" onSubmit={() => void submit()} />
    </Screen>
  );
}
