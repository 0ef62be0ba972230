import { rebateApi, type RebateAnswer } from '#/api/rebateApi';
import { Icon } from '#/components/pictures/Icon';
import { root, setError } from '#/store/actions';
import { identityCard } from '#/store/selectors';
import { ask } from '#/utils/dialog';
import { extractExceptionMessage } from '#/utils/messages';
import { useRouter } from './navigation';
import { useAppDispatch, useAppSelector } from './useAppStore';
import { useText } from './useText';

/** The government's data rebate: opens the registration, or shows the state of the user's registration. */
export function useRebate() {
  const router = useRouter();
  const dispatch = useAppDispatch();
  const translate = useText();
  const ic_no = useAppSelector(identityCard);
  const back: [string] = [translate('Back')];

  const request = async (
    send: typeof rebateApi.checkSubscriberStatus,
    answered: (answer: RebateAnswer) => unknown,
  ) => {
    dispatch(root.updateLoading(true));
    try {
      const answer = await send({ ic_no });
      dispatch(root.updateLoading(false));
      await answered(answer);
    } catch (failure) {
      dispatch(root.updateLoading(false));
      dispatch(setError(extractExceptionMessage(failure)));
    }
  };

  const refuse = (text?: string) => ask({ kind: 'error', title: 'SORRY!', text, buttons: back });

  const checkStatus = () =>
    request(rebateApi.checkSubscriberStatus, ({ RespData }) => {
      if (!RespData?.ResponseCode) return refuse(translate('PenjanaRecordNotFound'));
      if (RespData.ResponseCode === 'CDB00') return router.open('PenjanaScreenDashBoard');
      if (RespData.ResponseCode !== 'CDB01') return refuse(RespData.ResponseDescription);
      return ask({
        kind: 'picture',
        image: <Icon name="clock" size={72} />,
        title: 'PENDING',
        text: translate('PenjanaPendingRegistration'),
        buttons: back,
      });
    });

  return () =>
    request(rebateApi.checkRegistrationEligibility, ({ RespData, message }) => {
      if (!RespData) return refuse(String(message ?? translate('PenjanaNotEligible')));
      const { ResponseCode, ResponseDescription, Details } = RespData;
      if (ResponseCode === 'BPR02') return checkStatus();
      if (ResponseCode === 'BPR01') return refuse(translate('PenjanaNotEligible'));
      if (ResponseCode !== 'BPR00') return refuse(ResponseDescription);
      const showPhoneBundle = (Details?.Counter ?? 12) === 12;
      return router.open('PenjanaScreenRegister', { showPhoneBundle });
    });
}
