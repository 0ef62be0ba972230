import { ekycApi } from '#/api/ekycApi';
import { NavigationService } from '#/utils/navigationService';
import * as actions from './actions';
import { watchEkyc } from './ekyc';
import { createAppStore } from './store';

jest.mock('#/api/ekycApi', () => ({
  ekycApi: { checkSimSerial: jest.fn(), checkIdWithPlan: jest.fn() },
}));
const { checkSimSerial, checkIdWithPlan } = jest.mocked(ekycApi);
const { dispatch, getState } = createAppStore();
watchEkyc();
const settled = () => new Promise((resolve) => setTimeout(resolve));

test('a document is judged also when a message has opened its page before any SIM card', async () => {
  checkIdWithPlan.mockResolvedValue({ status: false, message: 'Incomplete' } as never);
  dispatch(actions.activationDataUpdate({ idNumber: 'A1' }));
  dispatch(actions.validateIdWithPlanRequest({ iccid: null, id_number: 'A1' }));
  await settled();
  expect(getState().ekycActivation.data?.idCheck?.passed).toBe(false);
});

test('the check of a serial number that answers late opens nothing over another page', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate');
  const page = { routeName: 'TopUp', key: 'TopUp', params: {}, around: [] } as never;
  jest.spyOn(NavigationService, 'getCurrentRoute').mockReturnValue(page);
  checkSimSerial.mockResolvedValue({ status: true, data: { idorder: '2' } } as never);
  dispatch(actions.simSerialValidateRequest('2'));
  await settled();
  expect(navigate).not.toHaveBeenCalled();
});

test('the check of a document that answers late does not count for the next activation', async () => {
  let answer = (_: object) => {};
  checkIdWithPlan.mockReturnValue(new Promise((resolve) => (answer = resolve)) as never);
  dispatch(actions.simSerialValidateSuccess({ idorder: '2' }));
  dispatch(actions.activationDataUpdate({ idNumber: 'A1' }));
  dispatch(actions.lectraValidateIdWithPlanRequest({ iccid: '2', id_number: 'A1' }));
  dispatch(actions.simSerialValidateSuccess({ idorder: '3' }));
  answer({ status: true });
  await settled();
  expect(getState().ekycActivation.data).toEqual({ idNumber: 'A1' });
});
