import { rebateApi } from '#/api/rebateApi';
import { identityCard } from '#/store/selectors';
import { ask, type Question } from '#/utils/dialog';
import { NavigationService } from '#/utils/navigationService';
import { useAppSelector } from './useAppStore';
import { useText } from './useText';

/**
 * The government's data rebate. Returns a function that opens the registration, or shows the state of the user's
 * registration. The icon that calls it stays over all screens, so `EventIcons` shows the loader and the errors.
 */
export function useRebate() {
  const translate = useText();
  const ic_no = useAppSelector(identityCard);

  const show = (question: Question) =>
    void ask({ ...question, buttons: [translate('Back')], about: 'app' });
  const refuse = (text?: string) => show({ kind: 'error', title: 'SORRY!', text });

  const checkStatus = async (lead: typeof NavigationService.navigate) => {
    const { RespData } = await rebateApi.checkSubscriberStatus({ ic_no });
    if (!RespData?.ResponseCode) return refuse(translate('PenjanaRecordNotFound'));
    if (RespData.ResponseCode === 'CDB00') return lead('PenjanaScreenDashBoard');
    if (RespData.ResponseCode !== 'CDB01') return refuse(RespData.ResponseDescription);
    show({ kind: 'pending', title: 'PENDING', text: translate('PenjanaPendingRegistration') });
  };

  return async () => {
    // The icon acts for the screen below it, whichever that is. An answer that finds another one there leads nowhere.
    const from = NavigationService.getCurrentRoute()?.key;
    const lead: typeof NavigationService.navigate = (route, params) => {
      if (NavigationService.getCurrentRoute()?.key === from)
        NavigationService.navigate(route, params);
    };
    const { RespData, message } = await rebateApi.checkRegistrationEligibility({ ic_no });
    if (!RespData) return refuse(String(message ?? translate('PenjanaNotEligible')));
    const { ResponseCode, ResponseDescription, Details } = RespData;
    if (ResponseCode === 'BPR02') return checkStatus(lead);
    if (ResponseCode === 'BPR01') return refuse(translate('PenjanaNotEligible'));
    if (ResponseCode !== 'BPR00') return refuse(ResponseDescription);
    const showPhoneBundle = Number(Details?.Counter ?? 12) === 12;
    lead('PenjanaScreenRegister', { showPhoneBundle });
  };
}
