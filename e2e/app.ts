import { existsSync } from 'node:fs';
import { expect, type Page, type Request, test as base } from '@playwright/test';

import { startBackend } from '../backend/server';

const build = 'dist/web';

/** The running app, used as a customer does, with a back end of its own. */
export class App {
  private unanswered = new Set<Request>();

  constructor(
    readonly page: Page,
    readonly backend: Awaited<ReturnType<typeof startBackend>>,
  ) {
    page.on('request', (request) => request.method() === 'POST' && this.unanswered.add(request));
    page.on('requestfinished', (request) => this.unanswered.delete(request));
    page.on('requestfailed', (request) => this.unanswered.delete(request));
  }

  /** Waits until the services have answered everything. */
  answered = () => expect.poll(() => this.unanswered.size).toBe(0);

  /** Opens the app on a phone whose user has seen the intro and the tour of the home screen. */
  async open() {
    await this.page.addInitScript(() => {
      localStorage.setItem('@storage_Key', 'seen');
      localStorage.setItem('walkThrough', '-1');
    });
    await this.page.goto('/');
    await expect(this.tab('Home')).toBeVisible();
  }

  tab = (name: string | RegExp) => this.page.getByRole('tab', { name, exact: true });
  button = (name: string | RegExp) =>
    this.page.getByRole('button', typeof name === 'string' ? { name, exact: true } : { name });
  text = (text: string | RegExp) => this.page.getByText(text);

  /** Signs in with a mobile number and the code that is sent to it. */
  async signIn(number: string) {
    await this.tab('Profile').click();
    await this.page.getByPlaceholder('Mobile No. or Email').fill(number);
    await this.button('Log In').click();
    await expect(this.text('OTP Sent!')).toBeVisible();
    await this.page.getByRole('textbox').last().fill(this.code(number));
    await this.button('Next').click();
  }

  /** Opens the self-care home of a line by its card on the home page, and closes the news of the day. */
  async openSelfCare(number: string) {
    const name = new RegExp(number);
    await this.page.getByRole('button', { name, includeHidden: true }).first().waitFor();
    // Only the card in view can be pressed. The arrow keys bring the next one into view.
    const card = this.button(name).first();
    while (!(await card.isVisible())) await this.page.getByRole('slider').press('ArrowRight');
    await card.click();
    await this.button('Close').click();
  }

  /**
   * Leaves the payment page once: the app must not say that nothing was paid. Then uses a card that
   * is refused: the app must say so. `readAgain` is the address at which the page then reads its order anew.
   */
  async leavePayment(order: string, readAgain = '') {
    await this.button(order).click();
    await expect(this.payment).toBeVisible();
    await this.button('Back').click();
    await expect(this.text('Payment not confirmed')).toBeVisible();
    await this.button('Back').last().click();

    // An order that may have been paid must not be repeated by one tap.
    await this.button(/Payment Option/i).click();
    await this.button('Online Banking').click();
    await this.button(order).click();
    await this.page.frameLocator('iframe').getByRole('radio').last().check();
    await this.payment.click();
    await expect(this.text(/Payment Failed|failed to charge/)).toBeVisible();
    const read = readAgain && this.page.waitForResponse(`**/${readAgain}`);
    await this.page.getByRole('alertdialog').getByRole('button').first().click();
    await read;
  }

  /** The button of the payment page. */
  get payment() {
    return this.page.frameLocator('iframe').getByRole('button', { name: 'Pay' });
  }

  /** Opens a link into the app, such as "topup". */
  follow = (link: string) =>
    this.page.evaluate((hash) => void (location.hash = hash), `kestreltarvo://${link}`);

  /** Drags the page down from here, as users do to refresh it. */
  async pullDown(y: number, far: number) {
    // A pull starts nothing while the lines are still being read.
    await this.answered();
    const { mouse } = this.page;
    await mouse.move(195, y);
    await mouse.down();
    await mouse.move(195, y + far, { steps: 8 });
    await mouse.up();
  }

  /** The service carries out the next request to this function, but the app gets no answer. */
  loseAnswer = (name: string) =>
    this.page.route(
      `**/${name}`,
      async (route) => {
        await route.fetch();
        await route.abort();
      },
      { times: 1 },
    );

  /** Waits until no busy sign is left. Taps wait for that by themselves, but typing goes on below the sign. */
  idle = () => expect(this.page.getByRole('progressbar')).toHaveCount(0);

  /** Presses the button that has a code sent, and waits until the app knows that it was. */
  async askForCode(name: string) {
    const answered = this.page.waitForResponse('**/requestTac');
    await this.button(name).click();
    await answered;
  }

  closeDialog = () => this.page.getByRole('alertdialog').getByRole('button').first().click();

  /** The latest code "sent" to a number or an address. */
  code(to: string) {
    const message = this.backend.state.outbox.find((sent) => sent.to === to && sent.code);
    expect(message, `a code for ${to}`).toBeTruthy();
    return message!.code!;
  }
}

export const test = base.extend<{ app: App }>({
  app: async ({ browser }, run) => {
    if (!existsSync(build)) throw new Error('Start the journeys with npm run journeys');
    const backend = await startBackend({ port: 0, app: build });
    const context = await browser.newContext({ baseURL: `http://localhost:${backend.port}` });
    const page = await context.newPage();
    await run(new App(page, backend));
    // A test may end while an answer that it changes is on its way.
    await page.unrouteAll({ behavior: 'ignoreErrors' });
    await context.close();
    await backend.close();
  },
});
export { expect };
