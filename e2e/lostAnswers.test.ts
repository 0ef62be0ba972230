import { type App, expect, test } from './app';

async function choosePin(app: App, pin: string) {
  await app.page.getByRole('textbox').last().fill(pin);
  await expect(app.text('Confirm your PIN.')).toBeVisible();
  await app.page.getByRole('textbox').last().fill(pin);
  await app.button('Submit').click();
}

test('a first PIN whose answer was lost counts, whichever one is typed next', async ({ app }) => {
  await app.open();
  await app.signIn('60112223344');
  await expect(app.text('KESTREL App PIN Code Setting')).toBeVisible();
  await app.loseAnswer('createPin');
  await choosePin(app, '739146');
  await app.closeDialog();
  await app.button('Reset').click();
  await choosePin(app, '555123');
  await expect(app.text(/An earlier attempt went through/)).toBeVisible();
  await app.closeDialog();
  await expect(app.text('Account Management')).toBeVisible();
});

test('a first PIN that was chosen on another phone meanwhile locks nobody in', async ({ app }) => {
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

test('lost answers at the sign-up neither keep the right address out nor the new account', async ({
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
  await email.fill('siti.new@example.com');
  await next();
  await expect(text(/An earlier attempt went through/)).toBeVisible();
  await page.route('**/account/login', (route) => route.abort(), { times: 1 });
  await app.closeDialog();
  await app.closeDialog();

  // The account exists; only the sign-in has failed.
  await email.fill('siti@example.com');
  await next();
  await expect(text(/Please verify your email/)).toBeVisible();
});
