import type { Locator } from '@playwright/test';

import { expect, test } from './app';

/** Taps at one spot like a nervous finger: also when something else is there by then. */
async function tapQuickly(target: Locator, times = 2) {
  const { x, y, width, height } = (await target.boundingBox())!;
  for (let tap = 0; tap < times; tap++) {
    await target.page().mouse.click(x + width / 2, y + height / 2);
    await target.page().waitForTimeout(300);
  }
}

test('a double tap presses nothing that has just come under the finger', async ({ app }) => {
  const { page, button, text, tab } = app;
  await app.open();
  await app.signIn('60165550001');
  await button('Kestrel Market').click();
  await tab(/Cart/).click();
  await button(/pending/i).click();

  await page.getByPlaceholder('Enter Promo Code').fill('KESTREL10');
  await tapQuickly(button('Apply'));
  await expect(button('Remove')).toBeVisible();
  await expect(text('RM 128.10').last()).toBeVisible();
});
