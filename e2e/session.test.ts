import { expect, test } from './app';

test('someone without a PIN sets one first, and nothing of them is left after signing out', async ({
  app,
}) => {
  const { page } = app;
  await app.open();
  await app.signIn('60112223344');
  await expect(app.text('KESTREL App PIN Code Setting')).toBeVisible();
  const pin = page.getByRole('textbox').last();
  await pin.fill('739146');
  await expect(app.text('Confirm your PIN.')).toBeVisible();
  await pin.fill('739146');
  await app.button('Submit').click();
  await app.button('OK').click();
  await expect(app.text('Account Management')).toBeVisible();

  expect(app.backend.state.devices.size).toBe(1);
  await app.tab('Profile').click();
  const restarted = page.waitForEvent('load');
  await app.button(/Log ?out/i).click();
  await restarted;
  await expect(app.tab('Home')).toBeVisible();
  await expect(app.text('Account Management')).toHaveCount(0);
  const left = await page.evaluate(() => [
    ...Object.keys(sessionStorage),
    ...Object.keys(localStorage),
  ]);
  expect(left.sort()).toEqual(['@storage_Key', 'walkThrough']);
  // The phone gets no more messages for this user.
  expect(app.backend.state.devices.size).toBe(0);
});

test('a user who skipped the first PIN sets it during a purchase, which then continues', async ({
  app,
}) => {
  const { page, button, tab, text } = app;
  await app.open();
  await app.signIn('60112223344');
  await expect(text('KESTREL App PIN Code Setting')).toBeVisible();
  await app.follow('topup');
  await tab('Share').click();
  await page.getByLabel('Recipient Number').fill('60123456789');
  await button('More Data').click();
  await button('Share').last().click();
  await button('Confirm').click();

  const type = () => page.getByRole('textbox').last().fill('739146');
  // The PIN screen that opened after the sign-in is still there for a moment, covered.
  await expect(page.getByRole('heading', { name: 'PIN Code Setting' })).toBeVisible();
  await type();
  await expect(text('Confirm your PIN.')).toBeVisible();
  await type();
  await button('Submit').click();
  await button('OK').click();
  await expect(text('PIN Code Verification')).toBeVisible();
  await type();
  await expect(text(/Transfer successfully/)).toBeVisible();
});

test('a user without a PIN can set one in the settings', async ({ app }) => {
  const { page, button, tab, text } = app;
  await app.open();
  await app.signIn('60112223344');
  await expect(text('KESTREL App PIN Code Setting')).toBeVisible();
  await page.reload();
  await tab('Profile').click();
  await button('Security').click();
  await button(/Update your Kestrel App PIN/).click();
  for (const step of [/input desired PIN/, 'Confirm your PIN.']) {
    await expect(text(step)).toBeVisible();
    await page.getByRole('textbox').last().fill('739146');
  }
  await button('Submit').click();
  await button('OK').click();
  await expect(button(/Update your Kestrel App PIN/)).toBeVisible();
  expect(app.backend.state.personByNumber('60112223344')!.pin).toBe('739146');
});

test('offline at start the app opens, and loads everything by itself once the network is back', async ({
  app,
}) => {
  const { page } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(app.text('Account Management')).toBeVisible();

  await page.route(/\/(session|account|superapp|dashboard|signon)\//, (route) => route.abort());
  await page.reload();
  await expect(app.tab('Home')).toBeVisible();
  await expect(app.text('RM 128.50')).toHaveCount(0);

  await page.unroute(/\/(session|account|superapp|dashboard|signon)\//);
  await expect(app.text('RM 128.50')).toBeVisible();
});

for (const [outcome, number, due] of [
  ['replaced', '60123456789', 'RM 128.50'],
  ['valid for longer', '60165550001', 'RM 310.75'],
] as const) {
  test(`a token that has run out is ${outcome} without a word, also for the next start`, async ({
    app,
  }) => {
    const { page, backend } = app;
    await app.open();
    await app.signIn(number);
    await expect(app.text(due)).toBeVisible();

    const runOut = () => backend.state.sessions.forEach((session) => (session.expires = 0));
    for (const restart of [false, true]) {
      await app.answered();
      runOut();
      const lines = page.waitForResponse(
        (answer) => answer.url().endsWith('getMsisdnByNRIC') && answer.ok(),
      );
      if (restart) await page.reload();
      else await app.pullDown(300, 260);
      await lines;
      await expect(app.text(due)).toBeVisible();
    }
    await expect(app.text(/session has expired/)).toHaveCount(0);
  });
}

for (const [when, check] of [
  ['', undefined],
  [', also when the check still calls it valid', 'true'],
] as const) {
  test(`a user whose session has ended is told so, and gets to the sign-in${when}`, async ({
    app,
  }) => {
    await app.open();
    await app.signIn('60123456789');
    await expect(app.text('Account Management')).toBeVisible();

    app.backend.state.sessions.clear();
    if (check) await app.page.route('**/refreshToken', (route) => route.fulfill({ body: check }));
    await app.page.reload();
    await expect(app.text(/session has expired/)).toBeVisible();
    await app.button('OK').click();
    await expect(app.page.getByPlaceholder('Mobile No. or Email')).toBeVisible();
  });
}

test('a new password whose answer was lost is not refused at the next try', async ({ app }) => {
  const { page } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(app.text('Account Management')).toBeVisible();
  await app.tab('Profile').click();
  await app.button('Security').click();
  await app.button(/^Change\/Reset Password/).click();
  await page.getByPlaceholder('Current Password', { exact: true }).fill('Kestrel123');
  await page.getByPlaceholder('New Password', { exact: true }).fill('Kestrel124!');
  await page.getByPlaceholder('Current Confirm Password').fill('Kestrel124!');

  await app.loseAnswer('resetUserPassword');
  await app.button('Reset').click();
  await expect(app.text(/could not confirm whether this was saved/)).toBeVisible();
  await app.closeDialog();
  await app.button('Reset').click();
  await expect(app.text('Password changed successfully')).toBeVisible();
});
