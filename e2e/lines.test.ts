import { type App, expect, test } from './app';

const kumar = '60165550001';
const other = '60165550002';

test('the line in view is the one that is topped up, whatever a refresh brings', async ({
  app,
}) => {
  const { page } = app;
  await app.open();
  await app.signIn(kumar);
  await app.openSelfCare(other);
  await expect(app.button(/^Credit Balance RM 2\.00/)).toBeVisible();

  // This line can't be read just now; the others can.
  await page.route('**/superapp/TARVOGetProfileInfoBulk', (route) =>
    route.request().postData()?.includes(other) ? route.abort() : route.continue(),
  );
  const others = page.waitForResponse('**/superapp/TARVOGetProfileInfoBulk');
  await app.pullDown(150, 200);
  await others;
  await expect(app.button(/^Credit Balance RM 2\.00/)).toBeVisible();

  await app.button('Reload').click();
  await expect(app.text(other).last()).toBeInViewport();
});

test('the main line stays selected when its profile comes last', async ({ app }) => {
  const { page, button } = app;
  await app.open();
  await page.route(/TARVOGetProfileInfoBulk|getSubscriberProfile/, async (route) => {
    const [, digit] = /6016555000(\d)/.exec(route.request().postData()!) ?? [];
    await page.waitForTimeout(250 * (6 - Number(digit)));
    await route.continue();
  });
  await app.signIn(kumar);
  const card = button(new RegExp(`^${kumar}`));
  await expect(card).toBeAttached();
  await page.waitForTimeout(1000); // The cards come to rest.
  await expect(card).toBeInViewport({ ratio: 0.9 });
});

test('a first line that is linked to the account shows on the home', async ({ app }) => {
  const { button, text } = app;
  const hana = '60183004455';
  await app.open();
  await app.signIn(hana);
  await expect(text('RM 20.00')).toBeVisible();
  await expect(text('Account Management')).toHaveCount(0);
  await button(/Mobile/)
    .first()
    .click();
  await button(/^Link your TARVO Mobile Number/).click();
  await expect(button(new RegExp(`^${hana}`))).toBeVisible();
});

/** Holds back the profile of one line. Returns a function that lets it go. */
async function holdLine(app: App, number: string) {
  let release = () => {};
  const held = new Promise<void>((resolve) => (release = resolve));
  await app.page.route(/TARVOGetProfileInfoBulk/, async (route) => {
    if (route.request().postData()?.includes(number)) await held;
    await route.continue();
  });
  return release;
}

test('a line that comes in late does not get the money meant for the one in view', async ({
  app,
}) => {
  const { page, button, text } = app;
  await app.open();
  const release = await holdLine(app, other);
  await app.signIn(kumar);
  await expect(text('Account Management')).toBeVisible();
  await app.follow('topup');
  await expect(text('60165550003').last()).toBeInViewport();
  await page.getByLabel('Enter Amount').fill('3000');
  await button(/Payment Method/).click();
  await button('Credit Card').click();
  release();
  await expect(text(other).last()).toBeAttached();
  await expect(text('60165550003').last()).toBeInViewport();

  const order = page.waitForRequest('**/ePaymentCreateOrder');
  await button('Top Up').last().click();
  expect((await order).postDataJSON()).toMatchObject({ msisdn: '60165550003', amount: 30 });
});

test('a swipe that comes back finds what was typed', async ({ app }) => {
  const { page, button, text } = app;
  const cards = page.getByRole('group', { name: 'Line Account' });
  await app.open();
  await app.signIn(kumar);
  await expect(text('Account Management')).toBeVisible();
  await app.follow('paybill');
  const amount = page.getByLabel('Enter Amount');
  await expect(amount).toHaveValue('310.75');
  await amount.fill('5000');
  await button(/Payment Method/).click();
  await button('Credit Card').click();
  await cards.getByText('60165550005').scrollIntoViewIfNeeded();
  await expect(amount).toHaveValue('');
  await cards.getByText(kumar).scrollIntoViewIfNeeded();
  await expect(amount).toHaveValue('50.00');
  await expect(button(/Payment Method: Credit Card/)).toBeVisible();
});

test('a favourite is added with a TAC, and its bill is paid from its own account, once', async ({
  app,
}) => {
  const { page } = app;
  const farid = '60198887777';
  await app.open();
  await app.signIn(kumar);
  await app.openSelfCare(kumar);
  await app.tab('Line').click();
  await app.tab('Favourite Number').click();
  await app.button('ADD NEW').click();
  await page.getByRole('textbox', { name: 'Nickname' }).fill('Farid');
  await page.getByRole('textbox', { name: 'Mobile Number' }).fill(farid);
  await app.button('Add').click();
  await expect(app.text('TAC Verification')).toBeVisible();
  await page.getByRole('textbox').last().fill(app.code(kumar));
  await app.button('OK').click();
  await expect(app.button('Add')).toBeDisabled();

  await app.button('Back').last().click();
  await app.button(/^Farid/).click();
  await expect(app.text('RM 45.00')).toBeVisible();
  await app.button('Pay Now').click();
  await expect(page.getByRole('textbox', { name: 'Recipient Number' })).toHaveValue(
    '60 198 887 777',
  );

  // The friend has paid the bill, too.
  app.backend.state.lines.get(farid)!.SubscriberInfo!.amountDue = 0;
  await app.button(/Payment Method/).click();
  await app.button('Credit Card').click();
  await app.button('Pay Bill').click();
  await expect(app.text(/paid already/)).toBeVisible();
  await app.button('Back').last().click();

  // The friend's bill isn't the bill of another number. A family has one bill, paid for its principal line.
  await page.getByRole('textbox', { name: 'Recipient Number' }).fill('60165550006');
  await expect(page.getByLabel('Enter Amount')).toHaveValue('');
  await page.getByLabel('Enter Amount').fill('4500');
  await app.button('Pay Bill').click();
  await expect(app.text('This line has no bill of its own')).toBeVisible();
  expect(app.backend.state.orders.size).toBe(0);
});
