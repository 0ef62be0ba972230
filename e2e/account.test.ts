import { type App, expect, test } from './app';

const signInByEmail = async ({ page, tab, button }: App, email: string, password: string) => {
  await tab('Profile').click();
  await page.getByPlaceholder('Mobile No. or Email').fill(email);
  await button('Log In').click();
  await page.getByPlaceholder('Password').fill(password);
  await button('Next').click();
};

const typeCode = async (app: App, to: string) => {
  await app.page.getByRole('textbox', { name: 'OTP Verification' }).last().fill(app.code(to));
  await app.button('Next').last().click();
};

test('someone new signs up with a number, an address and a password', async ({ app }) => {
  const { page, button, text, tab } = app;
  await app.open();
  await tab('Profile').click();
  await button('Sign Up').click();
  await page.getByRole('textbox', { name: 'Mobile No' }).last().fill('0149990000');
  await button('Next').click();
  await expect(text('OTP Sent!')).toBeVisible();
  await typeCode(app, '60149990000');

  await page.getByPlaceholder('Enter email address').fill('siti@example.com');
  await page.getByPlaceholder('Enter new Password').fill('short');
  await page.getByPlaceholder('Confirm Password').fill('short');
  await button('Next').last().click();
  await expect(text(/at least 8 characters, of at least/)).toBeVisible();
  await button('Back').last().click();
  await page.getByPlaceholder('Enter new Password').fill('Kestrel!24');
  await page.getByPlaceholder('Confirm Password').fill('Kestrel!24');
  await button('Next').last().click();
  await button('Continue').click();
  await expect(text(/Please verify your email/)).toBeVisible();
  await button('Close').last().click();
  await tab('Profile').click();
  await expect(text('60149990000').first()).toBeVisible();
});

test('a forgotten password is replaced, and only the new one signs in', async ({ app }) => {
  const { page, button, text, tab } = app;
  await app.open();
  await signInByEmail(app, 'aisyah@example.com', 'forgotten');
  await expect(text('PASSWORD INCORRECT')).toBeVisible();
  await button('Back').last().click();
  await button('Forgot Password?').click();
  await expect(text('Check your email!')).toBeVisible();
  await expect.poll(() => app.backend.state.outbox.length).toBe(2);
  await typeCode(app, 'aisyah@example.com');
  await page.getByPlaceholder('New Password').fill('Kestrel!24');
  await page.getByPlaceholder('Confirm Password').fill('Kestrel!24');
  await app.loseAnswer('changePassword');
  await button('Next').last().click();
  await app.closeDialog();
  await button('Next').last().click();
  await expect(text('PASSWORD reset successfully')).toBeVisible();
  await button('Continue').click();

  await page.getByPlaceholder('Mobile No. or Email').fill('aisyah@example.com');
  await button('Log In').click();
  await page.getByPlaceholder('Password').last().fill('Kestrel123');
  await button('Next').last().click();
  await expect(text('PASSWORD INCORRECT')).toBeVisible();
  await button('Back').last().click();
  await page.getByPlaceholder('Password').last().fill('Kestrel!24');
  await button('Next').last().click();
  await expect(tab('Home')).toBeVisible();
  await expect(text('RM 128.50')).toBeVisible();
});

test('after a change of number the codes go to the new one, as for a change of PIN', async ({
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

  // A wrong code stays wrong when the service has forgotten it.
  await page.getByRole('textbox', { name: 'OTP Verification' }).fill('000000');
  await button('Next').click();
  await expect(text('Wrong Otp')).toBeVisible();
  await app.closeDialog();
  const forgotten = { json: { message: 6112 } };
  await page.route('**/verifyTransactionTac', (route) => route.fulfill(forgotten), { times: 1 });
  await button('Next').click();
  await expect(text('Hash Not Found')).toBeVisible();
  await app.closeDialog();
  await button('Resend Code').click();
  await expect(text('OTP sent to number')).toBeVisible();
  await app.closeDialog();
  await typeCode(app, '60123456789');
  // The service takes a code only once, but the way back from the next step stays open.
  await expect(page.getByPlaceholder('Mobile No').last()).toBeVisible();
  await button('Back').last().click();
  await button('Next').last().click();

  await page.getByPlaceholder('Mobile No').last().fill('0139876543');
  await button('Next').last().click();
  await expect(text('60139876543').last()).toBeVisible();
  await app.loseAnswer('verifyChangeMSISDN');
  await typeCode(app, '60139876543');
  await app.closeDialog();
  await button('Next').last().click();
  await expect(text('NUMBER changed successfully')).toBeVisible();
  await button('OK').click();

  await button('Back').last().click();
  await button('Security').click();
  await button(/6-digit PIN|Update your Kestrel App PIN/).click();
  const pin = (name: string) => page.getByRole('textbox', { name, exact: true });
  await pin('Current PIN').fill('246810');
  await pin('New PIN').fill('975310');
  await pin('Confirm New PIN').fill('975310');
  await app.askForCode('Request TAC');
  await page.getByPlaceholder('Insert TAC').fill(app.code('60139876543'));
  await button('Proceed').click();
  await expect(text('Your PIN has been changed.')).toBeVisible();
  await button('OK').click();

  // The number is changed again, on another phone.
  app.backend.state.personByNumber('60139876543')!.user.MSISDN = '60123456789';
  await button('Back').last().click();
  await tab('Home').click();
  await tab('Profile').click();
  await button('Security').click();
  await button(/6-digit PIN|Update your Kestrel App PIN/).click();
  await expect(text('TAC will be sent to 60123456789')).toBeVisible();
});
