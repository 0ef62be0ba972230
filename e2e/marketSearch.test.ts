import { expect, test } from './app';

test('a few letters lead to the cheapest product of a category, and back to it', async ({
  app,
}) => {
  const { page, button } = app;
  await app.open();
  await button('Kestrel Market').click();
  await button('Search').click();
  const field = page.getByPlaceholder('Search');

  // The answer to the first letter comes last. Its results must not mix with those for the whole word.
  await page.route('**/search_intellisense', async (route) => {
    const late = route.request().postDataJSON().searchPhrase === 'p';
    if (late) await new Promise((answered) => setTimeout(answered, 600));
    await route.fallback();
  });
  await field.pressSequentially('phone');
  await page.waitForTimeout(800);
  await expect(button('Aero S5 5G phone, 256 GB')).toBeVisible();
  await expect(button('Power bank 20,000 mAh')).toHaveCount(0);
  await field.press('Enter');

  await app.tab('Phones & Tablets').click();
  await button('Newest to Oldest').click();
  await button('Price (Lowest to Highest)').click();
  const cheapest = button(/^Aero Classic phone with keys/);
  const others = button(/^(Aero|Slate|Pocket)/);
  await expect(others.first()).toHaveAccessibleName('Aero Classic phone with keys MYR 199.00');
  await cheapest.click();
  await expect(button('Add to Cart')).toBeVisible();
  await button('Back').click();
  await expect(others.first()).toHaveAccessibleName('Aero Classic phone with keys MYR 199.00');
});
