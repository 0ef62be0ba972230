import { type App, expect, test } from './app';

interface Owner {
  serial: string;
  name: string;
  idNumber: string;
  email: string;
}

const siti = {
  serial: '8960 1926 0000 0000 11',
  name: 'Siti binti Ali',
  idNumber: '950131105566',
  email: 'siti@example.com',
};
const adam = {
  serial: '896019260000000060',
  name: 'Adam bin Ali',
  idNumber: '960131105567',
  email: 'adam@example.com',
};

/** Fills in the steps from the consent to the page with the owner's data. */
async function begin(
  { page, button, text }: App,
  { serial, name, idNumber }: Owner,
  entry = /Received new SIM Card/,
) {
  const next = () => button('Next').last().click();
  await button(entry).click();
  await button('Activate New SIM').click();
  await expect(button('Activate SIM')).toBeDisabled();
  await page.getByRole('checkbox').click();
  await button('Activate SIM').click();

  await page.getByLabel('Serial No').fill(serial);
  await next();
  await expect(text(/^6017111/)).toBeVisible();
  await next();
  await page.getByRole('radio', { name: 'MyKad' }).click();
  await next();
  await page.getByLabel('Full Name').fill(name);
  await page.getByLabel('NRIC Number').fill(idNumber);
  await next();
  await expect(text('Date Of Birth')).toBeVisible();
}

/** Continues from the owner's data to the site for the identity check. */
async function goOn({ page, button, text }: App, { name, email }: Owner) {
  const next = () => button('Next').last().click();
  await next();
  await page.getByLabel('Email Address').fill(email);
  await page.getByLabel("Mother's Maiden Name").fill('Aminah');
  await next();
  await expect(text(email).last()).toBeVisible();
  await expect(text(name).last()).toBeVisible();
  await next();
  await button('Begin Now').click();
}

const pass = ({ page }: App) =>
  page.frameLocator('iframe').getByRole('button', { name: 'Passed', exact: true }).click();

test('a guest activates a SIM card', async ({ app }) => {
  await app.open();
  await app.tab('Profile').click();
  await begin(app, siti);
  await expect(app.text('1995-01-31')).toBeVisible();
  await goOn(app, siti);
  await pass(app);
  await expect(app.text('Activation Successful')).toBeVisible();
  expect(app.backend.state.sims.get('896019260000000011')!.isActive).toBe(true);
  await app.button('Done').click();
  await expect(app.tab('Home')).toBeVisible();
});

test('a guest is asked before a link closes an activation', async ({ app }) => {
  // The check of the document is still running then. It must not lock the next page.
  await app.page.route('**/checkIdWithPlan', () => {});
  await app.open();
  await app.tab('Profile').click();
  await begin(app, siti);
  await app.follow('topup');
  await expect(app.text(/You are still activating a SIM card/)).toBeVisible();
  await app.button('Back').last().click();
  await expect(app.text('Date Of Birth')).toBeVisible();
  await app.follow('topup');
  await app.button('Continue').click();
  // After 30 seconds the check would end by itself.
  await app.page.getByPlaceholder('Mobile No. or Email').click({ timeout: 10_000 });
});

test('a member is asked before a message closes an identity check, and then gets home', async ({
  app,
}) => {
  const { button, tab, text } = app;
  await app.open();
  await app.signIn('60177001122');
  await button('Orvia Mobile').click();
  await begin(app, siti, /Activate your TARVO SIM/);
  await goOn(app, siti);
  await expect(app.page.locator('iframe')).toBeVisible();
  await app.follow('topup');
  await expect(text(/You are still activating a SIM card/)).toBeVisible();
  await button('Continue').click();
  await tab('Home').click();
  await button('Close').click();
  await button('Back').last().click();
  await expect(tab('Activity')).toBeVisible();
});

test('a member is asked before signing out drops an activation that still runs', async ({
  app,
}) => {
  const { page, button, tab, text } = app;
  await app.open();
  await app.signIn('60177001122');
  await button('Orvia Mobile').click();
  await begin(app, siti, /Activate your TARVO SIM/);
  await goOn(app, siti);
  await page.route('**/createProfile', () => {});
  await pass(app);
  await expect(text('Please be patient.')).toBeVisible();
  await button('Back').last().click();
  await button('Back').last().click();
  await tab('Profile').click();
  await button('Log out').click();
  await expect(text(/Log out anyway/)).toBeVisible();
});

test('a refused document is told on its own page, and only a yes leads on', async ({ app }) => {
  const { page, button, text } = app;
  const check = '**/checkIdWithPlan';
  await app.open();
  await app.signIn('60177001122');
  await button('Orvia Mobile').click();
  let answer = () => {};
  const late = new Promise<void>((resolve) => (answer = resolve));
  await page.route(check, (route) => late.then(() => route.continue()), { times: 1 });
  const grown = { ...siti, serial: '896019260000000052', idNumber: '700131105566' };
  await begin(app, grown, /Activate your TARVO SIM/);
  await app.follow('rewards');
  await expect(text('Active Rewards')).toBeVisible();
  const answered = page.waitForResponse(check);
  answer();
  await answered;
  await button('Back').last().click();
  const sorry = text('You do not meet the requirements for the LECTRA plan');
  await expect(sorry).toBeVisible();
  await button('Done').click();
  await button('Next').last().click();
  await expect(sorry).toBeVisible();
  await button('Done').click();

  await button('Back').last().click();
  await page.getByLabel('NRIC Number').fill('050131105566');
  await page.route(check, (route) => route.fulfill({ status: 429 }), { times: 1 });
  await button('Next').last().click();
  await app.closeDialog();
  await button('Next').last().click();
  await expect(text('LECTRA Subscription')).toBeVisible();
});

test('a student keeps the university when the state changes, and activates the SIM card', async ({
  app,
}) => {
  const { page, button, text } = app;
  page.on('dialog', (question) => void question.accept());
  const choose = async (field: RegExp, choice: string) => {
    await button(field).click();
    await button(choice).click();
  };
  const student = { ...siti, serial: '896019260000000052', idNumber: '050131105566' };
  await app.open();
  await app.tab('Profile').click();
  await begin(app, student);
  await button('Next').last().click();
  await page.getByPlaceholder('Enter Your Email').fill(student.email);
  await page.getByPlaceholder("Enter Your Mother's Maiden Name").fill('Aminah');
  await choose(/^State/, 'Johor');
  await choose(/^University/, 'Muar College');
  await choose(/^State/, 'Penang');
  await expect(button(/^University/)).toHaveText('Muar College');
  await button('Continue').click();
  await button('Skip').click();
  await button('Next').last().click();
  await button('Begin Now').click();
  await pass(app);
  await button('Scan').click();
  await button('Yes').click();
  await expect(text('Activated successfully')).toBeVisible();
  expect(app.backend.state.sims.get(student.serial)!.isActive).toBe(true);
  await button('OK').click();
  await expect(app.tab('Home')).toBeVisible();
});

test('an activation is completed after a network failure, and the next one is not mixed up with it', async ({
  app,
}) => {
  const { page, button, text } = app;
  await app.open();
  await app.tab('Profile').click();
  await begin(app, siti);
  await goOn(app, siti);
  await page.route('**/createProfile', (route) => route.abort());
  await pass(app);
  await expect(text('Please be patient.')).toBeVisible();
  await button('Back').last().click();

  await begin(app, adam);
  await page.unroute('**/createProfile');
  await expect(text('Activation Successful')).toBeVisible();
  await button('OK').click();
  await goOn(app, adam);
  await pass(app);
  await expect(text('Activation Successful')).toBeVisible();
  const { sims } = app.backend.state;
  expect(['896019260000000011', adam.serial].map((serial) => sims.get(serial)!.isActive)).toEqual([
    true,
    true,
  ]);
});

test('a guest who may not have another line gets one refund, even after an answer was lost', async ({
  app,
}) => {
  const { page, button, text, backend } = app;
  const { subscriberId = '' } = backend.state.lines.get('60165550001')!;
  await app.open();
  await app.tab('Profile').click();
  await begin(app, { ...siti, idNumber: subscriberId });
  await app.closeDialog();
  await button('Refund').click();
  await page.getByLabel('Full Name').fill(siti.name);
  await page.getByPlaceholder('Enter your bank account').fill('7012345678');
  await page.getByPlaceholder('Enter your bank name').fill('Senja Bank');
  await page.getByPlaceholder('Enter email address').fill(siti.email);
  await page.getByPlaceholder('60', { exact: true }).fill('0123456789');
  await button('Upload').click();
  const chooser = page.waitForEvent('filechooser');
  await button('Select Picture..').click();
  await (await chooser).setFiles('assets/icon.png');

  const keys = new Set<string | undefined>();
  await page.route('**/requestRefund', (route) => {
    keys.add(route.request().headers()['idempotency-key']);
    return route.abort();
  });
  await button('Next').last().click();
  await expect(text('We could not confirm')).toBeVisible();
  await page.unroute('**/requestRefund');
  await app.closeDialog();
  const next = page.waitForRequest('**/requestRefund');
  await button('Next').last().click();
  keys.add((await next).headers()['idempotency-key']);
  await expect(text('Refund application submit success')).toBeVisible();
  expect(keys.size).toBe(1);
  await button('OK').click();
  await expect(button('Received new SIM Card?')).toBeVisible();
});
