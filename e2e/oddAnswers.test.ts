import { expect, test } from './app';

test('a faulty record hides only its own part of the screen', async ({ app }) => {
  const { page } = app;
  await page.route(/getAllRecommendations|getAllNewsPromotion/, async (route) => {
    const answer = await (await route.fetch()).json();
    (answer.list ?? answer.results).docs.unshift(null);
    await route.fulfill({ json: answer });
  });
  await page.route('**/getAllBAPages', (route) =>
    route.fulfill({ json: { message: { odd: true } } }),
  );
  // Services that translate XML send an empty object for an empty text.
  await page.route(/getSubscriberProfile|superapp\/TARVOGetProfileInfoBulk/, async (route) => {
    const answer = await (await route.fetch()).json();
    const entry = [answer.data].flat()[0];
    const line = entry.data ?? entry;
    [line.SubscriberInfo.name, line.SeasonPass.data] = [{}, {}];
    await route.fulfill({ json: answer });
  });
  await app.open();
  await app.signIn('60123456789');
  await expect(app.text('RM 128.50').last()).toBeVisible();
  await app.openSelfCare('60123456789');
  await expect(app.button('Pay Bill')).toBeVisible();
  await app.button('Back').click();
  await app.tab('Profile').click();
  await expect(app.button('Edit Profile')).toBeVisible();
});
