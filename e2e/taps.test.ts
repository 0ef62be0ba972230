import type { Locator } from '@playwright/test';

import { expect, test } from './app';

/** Taps at one spot like a nervous finger: also when something else is there by then. */
async function tapQuickly(target: Locator, times: number) {
  const { x, y, width, height } = (await target.boundingBox())!;
  const page = target.page();
  const browser = await page.context().newCDPSession(page);
  const spot = { x: x + width / 2, y: y + height / 2, button: 'left', clickCount: 1 } as const;
  const start = Date.now() / 1000;
  await page.mouse.move(spot.x, spot.y);
  for (let tap = 0; tap < times; tap++) {
    const timestamp = start + tap * 0.3;
    await browser.send('Input.dispatchMouseEvent', { type: 'mousePressed', ...spot, timestamp });
    await browser.send('Input.dispatchMouseEvent', { type: 'mouseReleased', ...spot, timestamp });
    await page.waitForTimeout(300);
  }
}

for (const [network, delay, taps] of [
  ['good', 0, 2],
  // The second tap hits the busy overlay.
  ['slow', 450, 3],
] as const) {
  test(`on a ${network} network, quick taps press nothing that has just come under the finger`, async ({
    app,
  }) => {
    const { page, button, text, tab } = app;
    await app.open();
    await app.signIn('60165550001');
    await button('Kestrel Market').click();
    await tab(/Cart/).click();
    await button(/pending/i).click();

    await page.route('**/apply_promo_code', async (route) => {
      await page.waitForTimeout(delay);
      await route.continue();
    });
    await page.getByPlaceholder('Enter Promo Code').fill('KESTREL10');
    await tapQuickly(button('Apply'), taps);
    await expect(button('Remove')).toBeVisible();
    await expect(text('RM 128.10').last()).toBeVisible();
  });
}

test('quick taps on one button all count, and the page scrolls where one has just tapped', async ({
  app,
}) => {
  const { page, button, tab } = app;
  const { shops, people } = app.backend.state;
  const { cart } = shops.miniMarket.member(people[0]!);
  const earbuds = cart.find(({ goods }) => goods.slug === 'drift-earbuds')!;
  await app.open();
  await app.signIn('60123456789');
  await button('Kestrel Market').click();
  await tab(/Cart/).click();
  const more = button('More Drift wireless earbuds');
  await more.waitFor();
  await page.setViewportSize({ width: 390, height: 560 });
  await more.scrollIntoViewIfNeeded();

  const { y } = (await more.boundingBox())!;
  await tapQuickly(more, 3);
  await page.mouse.wheel(0, 60);
  await expect.poll(async () => (await more.boundingBox())!.y).toBeLessThan(y);
  await expect.poll(() => earbuds.quantity).toBe(4);
});
