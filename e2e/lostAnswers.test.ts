import type { Page, Route } from '@playwright/test';

import { type App, expect, test } from './app';

/** The service carries out the next request to this function, and the app hears nothing of it. */
const loseAnswer = (page: Page, name: string) =>
  page.route(
    `**/${name}`,
    async (route: Route) => {
      await route.fetch();
      await route.abort();
    },
    { times: 1 },
  );

const closeDialog = ({ page }: App) =>
  page.getByRole('alertdialog').getByRole('button').first().click();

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
  await loseAnswer(app.page, 'createPin');
  await choosePin(app, '739146');
  await closeDialog(app);
  await app.button('Reset').click();
  await choosePin(app, '555123');
  await expect(app.text(/An earlier try went through/)).toBeVisible();
  await closeDialog(app);
  await expect(app.text('Account Management')).toBeVisible();
});

test('a first PIN that was chosen on another phone meanwhile locks nobody in', async ({ app }) => {
  await app.open();
  await app.signIn('60112223344');
  await expect(app.text('KESTREL App PIN Code Setting')).toBeVisible();
  const daniel = app.backend.state.personByNumber('60112223344')!;
  daniel.pin = '739146';
  await choosePin(app, '555123');
  await expect(app.text('You have a PIN already. It stays as it is.')).toBeVisible();
  await closeDialog(app);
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
  // Somebody else's address
  await email.fill('aisyah@example.com');
  await page.getByPlaceholder('Enter new Password').fill('Kestrel!24');
  await page.getByPlaceholder('Confirm Password').fill('Kestrel!24');
  await loseAnswer(page, 'registerData');
  await next();
  await closeDialog(app);
  await next();
  await expect(text('Duplicate email or MSISDN')).toBeVisible();
  await closeDialog(app);

  await email.fill('siti@example.com');
  await loseAnswer(page, 'registerData');
  await next();
  await closeDialog(app);
  await email.fill('siti.new@example.com');
  await next();
  await expect(text(/An earlier try went through/)).toBeVisible();
  await page.route('**/account/login', (route) => route.abort(), { times: 1 });
  await closeDialog(app);
  await closeDialog(app);

  // The account is there; only the sign-in has failed.
  await email.fill('siti@example.com');
  await next();
  await expect(text(/Please verify your email/)).toBeVisible();
});

test('a change of number whose answer was lost is found out, and counts on other phones', async ({
  app,
}) => {
  const { page, button, text, tab } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(tab('Home')).toBeVisible();
  await tab('Profile').click();
  await button('Profile details').click();
  await button('Edit Registered Phone Number').click();
  await expect(text('OTP Sent!')).toBeVisible();
  await page.getByRole('textbox').last().fill(app.code('60123456789'));
  await button('Next').last().click();
  await page.getByPlaceholder('Mobile No').last().fill('0139876543');
  await button('Next').last().click();
  await expect(text('60139876543').last()).toBeVisible();
  await loseAnswer(page, 'verifyChangeMSISDN');
  await page.getByRole('textbox').last().fill(app.code('60139876543'));
  await button('Next').last().click();
  await expect(text('NUMBER changed successfully')).toBeVisible();
  await closeDialog(app);
  await expect(text('60139876543').last()).toBeVisible();

  // Changed once more, on another phone
  Object.assign(app.backend.state.personByNumber('60139876543')!.user, { MSISDN: '60123456789' });
  await button('Back').last().click();
  await tab('Home').click();
  await tab('Profile').click();
  await button('Security').click();
  await button(/Update your Kestrel App PIN/).click();
  await expect(text('TAC will be sent to 60123456789')).toBeVisible();
});
