import type { Locator } from '@playwright/test';

import { expect, test } from './app';

/**
 * Taps at one spot like a nervous finger, at these times in milliseconds: also when something else is there by then.
 * `follow` is called after each tap. However long that takes, the browser is told the same times.
 */
async function tapQuickly(
  target: Locator,
  times: readonly number[],
  follow?: (taps: number) => Promise<void>,
) {
  const { x, y, width, height } = (await target.boundingBox())!;
  const page = target.page();
  const browser = await page.context().newCDPSession(page);
  const spot = { x: x + width / 2, y: y + height / 2, button: 'left', clickCount: 1 } as const;
  await page.mouse.move(spot.x, spot.y);
  const start = Date.now();
  for (const [at, time] of times.entries()) {
    await page.waitForTimeout(Math.max(0, start + time - Date.now()));
    const timestamp = (start + time) / 1000;
    await browser.send('Input.dispatchMouseEvent', { type: 'mousePressed', ...spot, timestamp });
    await browser.send('Input.dispatchMouseEvent', { type: 'mouseReleased', ...spot, timestamp });
    await follow?.(at + 1);
  }
}

for (const [network, taps, early] of [
  ['good', [0, 300], 1],
  // The second tap hits the busy overlay.
  ['slow', [0, 300, 600], 2],
  ['very slow', [0, 720, 1160], 2],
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

    let answer: (value?: unknown) => void;
    const isDue = new Promise((resolve) => (answer = resolve));
    await page.route('**/apply_promo_code', (route) => isDue.then(() => route.continue()));
    await page.getByPlaceholder('Enter Promo Code').fill('KESTREL10');
    await app.idle();
    await tapQuickly(button('Apply'), taps, async (tapped) => {
      if (tapped !== early) return;
      answer();
      await expect(button('Remove')).toBeVisible();
    });
    // Waits until nothing covers the button any more, also no request that a tap has started.
    await button('Remove').click({ trial: true });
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
  await tapQuickly(more, [0, 300, 600]);
  await page.mouse.wheel(0, 60);
  await expect.poll(async () => (await more.boundingBox())!.y).toBeLessThan(y);
  await expect.poll(() => earbuds.quantity).toBe(4);
});
