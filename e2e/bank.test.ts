import { expect, test } from './app';

test('a user applies at the bank without a declaration, and once although the answer is lost', async ({
  app,
}) => {
  const { page, backend, button, text } = app;
  await app.open();
  await app.signIn('60123456789');
  await expect(text('Account Management')).toBeVisible();
  await expect(async () => {
    const data = { to: '60123456789', title: 'A new card', dl: 'SuperAppFinance' };
    const sent = await page.request.post(`http://localhost:${backend.port}/push`, { data });
    expect(sent.ok()).toBe(true);
  }).toPass();
  await button(/A new card/).click();
  await button('Alliance Bank').click();
  await page.route('**/getMobileDeclaration', (route) =>
    route.fulfill({ json: { message: 8012 } }),
  );
  await button('Kad Kredit').click();

  await page.getByPlaceholder('Full name as per IC').fill('Aisyah');
  await page.getByPlaceholder('901231101234').fill('901231101234');
  await page.getByPlaceholder('1123456789').fill('123456789');
  await page.getByPlaceholder('Enter your email address').fill('aisyah@example.com');
  await button(/Yearly Income/).click();
  await button('RM48,000 - RM99,999').click();
  await page.getByRole('checkbox').click();
  const keys: (string | undefined)[] = [];
  page.on('request', (request) => {
    if (request.url().endsWith('/addKadkredit')) keys.push(request.headers()['idempotency-key']);
  });
  await app.loseAnswer('addKadkredit');
  await button('Submit').click();
  await expect(text(/^We could not confirm whether your submission/)).toBeVisible();
  await app.closeDialog();
  await button('Submit').click();
  await expect(text('Thank You!')).toBeVisible();
  expect(keys[1]).toBe(keys[0]);
});
