import {
  arrive,
  backend,
  goBack,
  happens,
  press,
  putAway,
  see,
  start,
  unpack,
  webPage,
} from './phone';

beforeEach(unpack);
afterEach(putAway);

test('the way back from an identity check asks first, and a link can end it', async () => {
  await start();
  await arrive('HomeSuperApp');
  const { NavigationService } = require('#/utils/navigationService');
  const actions = require('#/store/actions') as typeof import('#/store/actions');
  const { dispatch } = require('#/store/store').getStore();
  const card = backend.state.sims.get('896019260000000011')!;
  card.isHeld = true;
  // What the earlier steps have stored.
  await happens(() => {
    dispatch(actions.simSerialValidateSuccess(card.pack));
    dispatch(
      actions.activationDataUpdate({
        fullName: 'Siti',
        idNumber: '950131-10-5566',
        documentType: 'ic',
      }),
    );
    NavigationService.navigate('EKYCVerifyIdentity');
  });
  await press('Begin Now');
  await webPage('/onboarding');

  await goBack();
  await see('Are you confirm terminate the EKYC process?');
  await press('No');
  await webPage('/onboarding');
  await happens(() => device.links.tell({ url: 'kestreltarvo://topup' }));
  await arrive('SuperAppLoginScreen');
  await press('Close');
  await arrive('HomeSuperApp');
});
