import { expect, test } from './app';

test('the market tells once what it could not read, sorts all that it has, and keeps its place during a look at a product', async ({
  app,
}) => {
  const { page, button, text } = app;
  const parts = /get_banner|get_all_featured/;
  const reasons = ['1564', '1411', '1932'];
  await page.route(parts, (route) => route.fulfill({ json: { message: reasons.pop() } }));
  await app.open();
  await button('Kestrel Market').click();
  await expect(page.getByRole('alertdialog')).toHaveCount(1);
  expect(reasons).toEqual([]);
  await page.unroute(parts);
  await app.closeDialog();
  await expect(button('Promotions 1')).toBeVisible();
  await expect(text('Highlight Products')).toBeVisible();
  await expect(page.getByRole('alertdialog')).toHaveCount(0);

  // The oldest product is on a page that hasn't been shown yet.
  const { goods } = app.backend.state.shops.miniMarket;
  const paid = goods.filter(({ price }) => price > 0);
  const [oldest] = paid.sort((one, other) => Number(one.listed) - Number(other.listed));
  await button('View All').click();
  await button('Sort').click();
  await button('Oldest to Newest').click();
  await expect(button(/MYR/).first()).toContainText(oldest!.name);
  await button('Back').click();

  const last = button(/^Stretching guide/);
  await page.mouse.move(200, 500);
  await expect(async () => {
    await page.mouse.wheel(0, 2000);
    await expect(last).toBeInViewport({ timeout: 500 });
  }).toPass();
  await last.click();
  await expect(button('Add to Cart')).toBeVisible();
  // The list is read again, as the new name shows.
  goods.find(({ name }) => name.startsWith('Stretching guide'))!.name = 'Stretching guide, revised';
  await button('Back').click();
  await expect(button(/^Stretching guide, revised/)).toBeInViewport();
});
