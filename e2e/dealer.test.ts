import { expect, test } from './app';

for (const [outcome, dealerId, added] of [
  ['is saved once they have signed in anew', 'KD1005', 1],
  ['is not saved for another dealer who signs in', 'KD1004', 0],
] as const) {
  test(`what a dealer has typed when their session lapses ${outcome}`, async ({ app }) => {
    const { page, tab, button, text } = app;
    const { people, shops, signOns } = app.backend.state;
    const person = people.find(({ dealer }) => dealer === dealerId)!;
    const { addresses } = shops.bexaMarket.member(person);
    const before = addresses.length;
    const signIn = async (id: string) => {
      await page.getByLabel('MSISDN or Partner ID').fill(id);
      await page.getByLabel('Password', { exact: true }).fill('Kestrel123');
      await button('Log In').last().click();
    };
    const choose = async (field: RegExp, choice: string) => {
      await button(field).click();
      await page.getByRole('dialog').getByRole('button', { name: choice }).click();
    };

    await app.open();
    await app.signIn('60198887777');
    await button('BEXA').click();
    await signIn('KD1005');
    await tab('More').click();
    await button(/Address/).click();
    await page.getByLabel('Address', { exact: true }).fill('77 Jalan Baru');
    await choose(/^State/, 'Kedah');
    await choose(/^City/, 'Alor Setar');
    await page.getByLabel('Zip Code').fill('05100');
    await page.getByLabel(/Phone/).last().fill('0198887777');

    signOns.clear();
    await button('Save Address').click();
    await signIn(dealerId);
    const sign = added ? 'Success add delivery address' : `+${person.user.MSISDN}`;
    await expect(text(sign).first()).toBeVisible();
    expect(addresses).toHaveLength(before + added);
    await expect(page.getByRole('alertdialog')).toHaveCount(added);
  });
}
