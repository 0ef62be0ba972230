import { expect, test } from './app';

const aisyah = '60123456789';

test('links and messages lead to their screens', async ({ app }) => {
  const { page, backend } = app;
  await app.open();
  await app.signIn(aisyah);
  await expect(app.text('Account Management')).toBeVisible();

  const send = (data: object) =>
    page.request.post(`http://localhost:${backend.port}/push`, { data: { to: aisyah, ...data } });
  await expect(async () =>
    expect((await send({ title: 'Your bill', dl: 'TopUp' })).ok()).toBe(true),
  ).toPass();
  await send({ title: 'Good evening' });
  await app.button(/Your bill/).click();
  await expect(page.getByRole('group', { name: 'Line Account' })).toContainText('Amount Due');
  await expect(app.button(/Good evening/)).toBeVisible();

  // A link may start the app before the user's lines are known.
  await page.goto('about:blank');
  await send({ title: 'Good morning', body: 'It is raining' });
  await page.goto('/#kestreltarvo://linemanagement/60139876543');
  await expect(app.text('Season Pass Counter')).toBeVisible();
  await expect(app.text('60139876543').last()).toBeVisible();
  // A message that arrives before the home screen is ready shows in a dialog.
  await app.button(/^(Close|OK)$/).click();

  // Add-ons are for the user's own lines and favourites. Other numbers are refused before the choice.
  await app.follow('addon/60165550001');
  await expect(app.text('This number is not among your favourite numbers.')).toBeVisible();
  await app.button('Back').last().click();
  // A data subscription shows for any number, and can be ended for an own line.
  await app.follow('datasubscription/60165550001');
  await expect(app.text('Select Package')).toBeVisible();
  await app.follow('dataunsubscribe/60112223344');
  await expect(app.text('3.2 GB')).toBeVisible();
  await expect(app.button('Unsubscribe Now')).toHaveCount(0);
  await app.follow('dataunsubscribe/60139876543');
  await expect(app.button('Unsubscribe Now')).toBeVisible();

  // The page asks while it opens.
  await app.follow(`lineAccount/ChangePlans/${aisyah}`);
  await expect(app.text(/bound to an ongoing contract/)).toBeVisible();
  await app.closeDialog();

  await page.context().setOffline(true);
  await expect(app.text(/active internet connection/)).toBeVisible();
  await page.context().setOffline(false);
  await expect(app.text(/active internet connection/)).toHaveCount(0);
});

test('a link that a guest has opened is followed after the sign-in', async ({ app }) => {
  const { page, button } = app;
  await app.open();
  await app.follow('linemanagement/60139876543');
  await page.getByPlaceholder('Mobile No. or Email').fill('aisyah@example.com');
  await button('Log In').click();
  await page.getByPlaceholder('Password').fill('Kestrel123');
  await button('Next').click();
  await expect(app.text('Season Pass Counter')).toBeVisible();
  // No screen of the sign-in may open over it later.
  await page.waitForTimeout(1500);
  await expect(app.text('60139876543').last()).toBeVisible();
  await expect(app.text('Season Pass Counter')).toBeVisible();
});

test('a guest who signs in for the offer of a message comes back to it', async ({ app }) => {
  const { page, button } = app;
  await app.open();
  // The message was sent before the user signed out. Opening it starts the app.
  const offer = { title: 'Happy Hour', dl: 'news', id: 'news-1' };
  await page.route('**/push/phone-1', (route) => route.fulfill({ json: [offer] }), { times: 1 });
  await page.evaluate(() => localStorage.setItem('superAppFirebaseToken', 'phone-1'));
  await page.reload();
  await button('Buy Now').click();
  await page.getByPlaceholder('Mobile No. or Email').fill('aisyah@example.com');
  await button('Log In').click();
  await page.getByPlaceholder('Password').fill('Kestrel123');
  await button('Next').click();
  await button('Buy Now').click();
  await expect(page.getByRole('radio', { name: /60123456789/ })).toBeVisible();
});
