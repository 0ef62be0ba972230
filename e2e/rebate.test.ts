import { expect, test } from './app';

test('pictures for the rebate that take long all arrive, one after the other', async ({ app }) => {
  const { page, backend, button, text } = app;
  await app.open();
  await app.signIn('60123456789');
  const data = { to: '60123456789', title: 'Your rebate', dl: 'PenjanaScreenRegisterRebate' };
  await expect(async () => {
    const sent = await page.request.post(`http://localhost:${backend.port}/push`, { data });
    expect(sent.ok()).toBe(true);
  }).toPass();
  await button(/Your rebate/).click();
  await button(/^MSISDN/).click();
  await page.getByRole('dialog').getByRole('button').last().click();
  await button(/^State/).click();
  await button('Johor').click();

  // As on a slow phone, where each picture takes a while to become small.
  await page.evaluate(() => {
    const make = HTMLCanvasElement.prototype.toBlob;
    HTMLCanvasElement.prototype.toBlob = function (...args) {
      setTimeout(() => make.apply(this, args), 1000);
    };
  });
  for (const [name, picture] of [
    ['IC Front Image', 'icon'],
    ['IC Back Image', 'icon-foreground'],
    ['Take a Selfie with your IC', 'notification-icon'],
  ] as const) {
    await button(name).click();
    const chooser = page.waitForEvent('filechooser');
    await button('Choose from Library...').click();
    await (await chooser).setFiles(`assets/${picture}.png`);
  }
  await button('Register').click();
  await expect(text('Thank you for registering')).toBeVisible();
});
