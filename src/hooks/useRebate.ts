import { rebateApi } from '#/api/rebateApi';
import { identityCard } from '#/store/selectors';
import { ask, type Question } from '#/utils/dialog';
import type { Route } from '#/utils/navigationService';
import { useAppSelector } from './useAppStore';
import { useText } from './useText';

/**
 * The government's data rebate. Returns a function that finds the page for the user: the registration, or the rebate's
 * own dashboard. If there is none, it tells the state of their registration. The icon that calls it stays over all
 * screens, so `EventIcons` opens the page, and shows the loader and the errors.
 */
export function useRebate() {
  const translate = useText();
  const ic_no = useAppSelector(identityCard);

  const show = (question: Question) =>
    void ask({ ...question, buttons: [translate('Back')], about: 'app' });
  const refuse = (text?: string) => show({ kind: 'error', title: 'SORRY!', text });

  const checkStatus = async (): Promise<Route | undefined> => {
    const { RespData } = await rebateApi.checkSubscriberStatus({ ic_no });
    const { ResponseCode, ResponseDescription } = RespData ?? {};
    if (ResponseCode === 'CDB00') return { name: 'PenjanaScreenDashBoard' };
    if (!ResponseCode) refuse(translate('PenjanaRecordNotFound'));
    else if (ResponseCode !== 'CDB01') refuse(ResponseDescription);
    else show({ kind: 'pending', title: 'PENDING', text: translate('PenjanaPendingRegistration') });
    return undefined;
  };

  return async (): Promise<Route | undefined> => {
    const { RespData, message } = await rebateApi.checkRegistrationEligibility({ ic_no });
    const { ResponseCode, ResponseDescription, Details } = RespData ?? {};
    if (ResponseCode === 'BPR02') return checkStatus();
    if (ResponseCode === 'BPR00') {
      const showPhoneBundle = Number(Details?.Counter ?? 12) === 12;
      return { name: 'PenjanaScreenRegister', params: { showPhoneBundle } };
    }
    if (!RespData) refuse(String(message ?? translate('PenjanaNotEligible')));
    else refuse(ResponseCode === 'BPR01' ? translate('PenjanaNotEligible') : ResponseDescription);
    return undefined;
  };
}
