import { accountsOf } from '../backend/sales/reloads';
import { type App, expect, test } from './app';

async function choosePin(app: App, pin: string) {
  await app.page.getByRole('textbox').last().fill(pin);
  await expect(app.text('Confirm your PIN.')).toBeVisible();
  await app.page.getByRole('textbox').last().fill(pin);
  await app.button('Submit').click();
}

test('a first PIN whose answer was lost can be sent again', async ({ app }) => {
  await app.open();
  await app.signIn('60112223344');
  await expect(app.text('KESTREL App PIN Code Setting')).toBeVisible();
  await app.loseAnswer('createPin');
  await choosePin(app, '739146');
  await app.closeDialog();
  await app.button('Submit').click();
  await expect(app.text('Your PIN has been set.')).toBeVisible();
  await app.closeDialog();
  await expect(app.text('Account Management')).toBeVisible();
});

test('a user whose first PIN was set on another phone meanwhile can go on, and keeps that PIN', async ({
  app,
}) => {
  await app.open();
  await app.signIn('60112223344');
  await expect(app.text('KESTREL App PIN Code Setting')).toBeVisible();
  const daniel = app.backend.state.personByNumber('60112223344')!;
  daniel.pin = '739146';
  await choosePin(app, '555123');
  await expect(app.text('You already have a PIN. It has not been changed.')).toBeVisible();
  await app.closeDialog();
  await expect(app.text('Account Management')).toBeVisible();
  expect(daniel.pin).toBe('739146');
});

test('after lost answers at the sign-up, the e-mail address can be corrected and the account can be used', async ({
  app,
}) => {
  const { page, button, text, tab } = app;
  await app.open();
  await tab('Profile').click();
  await button('Sign Up').click();
  await page.getByRole('textbox', { name: 'Mobile No' }).last().fill('0149990000');
  await button('Next').click();
  await expect(text('OTP Sent!')).toBeVisible();
  await page.getByRole('textbox').last().fill(app.code('60149990000'));
  await button('Next').last().click();

  const email = page.getByPlaceholder('Enter email address');
  const next = () => button('Next').last().click();
  // Another user's address
  await email.fill('aisyah@example.com');
  await page.getByPlaceholder('Enter new Password').fill('Kestrel!24');
  await page.getByPlaceholder('Confirm Password').fill('Kestrel!24');
  await app.loseAnswer('registerData');
  await next();
  await app.closeDialog();
  await next();
  await expect(text('Duplicate email or MSISDN')).toBeVisible();
  await app.closeDialog();

  await email.fill('siti@example.com');
  await app.loseAnswer('registerData');
  await next();
  await app.closeDialog();
  await next();
  await expect(text('Register success')).toBeVisible();
  await page.route('**/account/login', (route) => route.abort(), { times: 1 });
  await app.closeDialog();
  await app.closeDialog();

  // The account exists; only the sign-in has failed.
  await next();
  await expect(text(/Please verify your email/)).toBeVisible();
});

test('a new account or address stays in its form until it is saved, and is saved once', async ({
  app,
}) => {
  const { page, button } = app;
  const { people, shops } = app.backend.state;
  const accounts = accountsOf(people[0]!);
  const { addresses } = shops.miniMarket.member(people[0]!);
  const before = { accounts: accounts.length, addresses: addresses.length };
  const choose = async (field: RegExp, choice: string) => {
    await button(field).click();
    await page.getByRole('dialog').last().getByRole('button', { name: choice }).click();
  };
  /** The first request never arrives. The second does, but its answer is lost. The third gets that answer. */
  const sendAgain = async (name: string, send: string) => {
    const lose = [
      () => page.route(`**/${name}`, (route) => route.abort(), { times: 1 }),
      () => app.loseAnswer(name),
    ];
    for (const loseNext of lose) {
      await loseNext();
      await button(send).click();
      await expect(app.text(/whether this was saved/)).toBeVisible();
      await app.closeDialog();
    }
    await button(send).click();
  };

  await app.open();
  await app.signIn('60123456789');
  await button('Kestrel Market').click();
  await app.tab('Mine').click();
  await button('Lifestyle').click();
  await button('Account').click();
  await button('Add New Info').click();
  await choose(/^Operator/, 'Tarvo');
  await page.getByLabel('Phone Number').fill('0165550001');
  await page.getByLabel('Nick Name').fill('Kumar');
  await sendAgain('accounts/save', 'Save');
  await expect(app.text(/Kumar/)).toBeVisible();
  expect(accounts).toHaveLength(before.accounts + 1);

  await button('Back').click();
  await button('Back').click();
  await app.tab(/Cart/).click();
  await page.getByRole('checkbox', { name: 'Rumah Senja' }).click();
  await button('Checkout (1)').click();
  await button(/^Delivery address/i).click();
  await button('Add New Address').click();
  await page.getByLabel('Address', { exact: true }).fill('77 Jalan Baru');
  await choose(/^State/, 'Kedah');
  await choose(/^City/, 'Alor Setar');
  await page.getByLabel('Zip Code').fill('05100');
  await page.getByLabel(/Phone/).last().fill('0198887777');
  await sendAgain('add_user_address', 'Submit');
  await expect(app.text('Success add delivery address')).toBeVisible();
  expect(addresses).toHaveLength(before.addresses + 1);
});
