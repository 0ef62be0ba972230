import { ekycApi } from '#/api/ekycApi';
import { dialogs } from '#/utils/dialog';
import { NavigationService } from '#/utils/navigationService';
import { paymentsEnded } from '#/utils/onePayment';
import * as actions from './actions';
import { watchEkyc } from './ekyc';
import { createAppStore } from './store';

jest.mock('#/api/ekycApi', () => ({
  ekycApi: { checkSimSerial: jest.fn(), createProfile: jest.fn() },
}));
const { checkSimSerial, createProfile } = jest.mocked(ekycApi);
const { dispatch, getState } = createAppStore();
watchEkyc();
const page = jest.spyOn(NavigationService, 'getCurrentRoute');
const openPage = (routeName: RouteName) =>
  page.mockReturnValue({ routeName, key: routeName, params: {}, around: [] });
beforeEach(() => openPage('ScanBarcodeIntro'));
const settled = () => new Promise((resolve) => setTimeout(resolve));

test('a SIM card counts as active only once the service says so, and nobody inherits papers', async () => {
  const navigate = jest.spyOn(NavigationService, 'navigate');
  dispatch(actions.activationDataUpdate({ fullName: 'Aisyah', universityCompanyName: 'Senja' }));
  checkSimSerial.mockResolvedValue({ status: true, data: { idorder: '2' } } as never);
  dispatch(actions.simSerialValidateRequest('2'));
  await settled();
  expect(getState().ekycActivation.data).toBeFalsy();

  createProfile.mockResolvedValue({ status: false, message: 'Not yours' } as never);
  dispatch(actions.createProfileRequest(1));
  await settled();
  expect(navigate).toHaveBeenLastCalledWith('SimActivationSuccess', {
    errorMessage: 'Not yours',
    isLost: false,
  });
});

test('the result of an identity check that comes late opens nothing over another page', async () => {
  const open = jest.fn();
  const current = () => ({ routeName: 'TopUp', key: 'TopUp', params: {}, around: [] }) as const;
  const navigator = { open, current, leave: jest.fn(), isIn: () => false, isOpen: () => false };
  const held = jest.spyOn(NavigationService, 'held').mockReturnValue(navigator as never);
  createProfile.mockResolvedValue({ status: true } as never);
  dispatch(actions.createProfileRequest(1));
  await settled();
  expect(dialogs.get()?.question.kind).toBe('success');
  expect(open).not.toHaveBeenCalled();
  dialogs.get()!.answer(0);
  held.mockRestore();
});

test('the end of one activation leaves the next one its record', async () => {
  let answer = (_: object) => {};
  createProfile.mockReturnValue(new Promise((resolve) => (answer = resolve)) as never);
  dispatch(actions.activationDataUpdate({ fullName: 'Aisyah' }));
  dispatch(actions.createProfileRequest(1));
  await settled();

  dispatch(actions.simSerialValidateRequest('2'));
  await settled();
  dispatch(actions.activationDataUpdate({ fullName: 'Daniel' }));
  answer({ status: true });
  await settled();
  expect(getState().ekycActivation.data).toEqual({ fullName: 'Daniel' });
});

test('the end of the session waits until the user has read the result of an activation', async () => {
  createProfile.mockResolvedValue({ status: true } as never);
  dispatch(actions.createProfileRequest(1));
  const ended = jest.fn();
  void paymentsEnded().then(ended);
  await settled();
  expect(ended).not.toHaveBeenCalled();
  openPage('HomeSuperApp');
  NavigationService.changed();
  await settled();
  expect(ended).toHaveBeenCalled();
});
