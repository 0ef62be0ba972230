import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import { forTrials, installPackages, root, run } from './install.mjs';

installPackages();
const { installBrowser } = await import('./browser.mjs');
const { chromium } = await import('@playwright/test');

const slower = 4;
const sleep = (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const executablePath = await installBrowser();
run(
  'npx',
  ['expo', 'export', '-p', 'web', '-p', 'android', '--output-dir', 'dist/bench'],
  forTrials(),
);

async function measure() {
  const context = await browser.newContext({
    viewport: { width: 390, height: 844 },
    hasTouch: true,
  });
  await context.addInitScript(watch);
  const page = await context.newPage();
  await (
    await context.newCDPSession(page)
  ).send('Emulation.setCPUThrottlingRate', { rate: slower });

  const starts = [];
  for (let time = 0; time < 5; time++) {
    await page.goto(base);
    starts.push(await page.evaluate(() => window.homeUsable));
  }
  const scripts = await page.evaluate(() =>
    performance
      .getEntriesByType('resource')
      .map((entry) => entry.name)
      .filter((name) => name.endsWith('.js')),
  );
  const loaded = scripts.map((address) =>
    gzipSync(readFileSync(join(root, 'dist/bench', new URL(address).pathname))),
  );

  const taps = await tapThrough(page);
  const beside = taps.map((tap) => tap.work);
  const busy = at(beside, 0.5) / idleWork;
  console.log(
    `The same piece of work takes ${busy.toFixed(2)} times as long as on an idle machine.`,
  );
  /** The time that an idle machine would have needed. */
  const idle = (time) => time / Math.max(1, busy);
  if (process.env.VERBOSE) console.table(taps);
  const screens = taps.map((tap) => tap.screen);
  const contents = taps.map((tap) => tap.content);

  report('From the gate to a home that can be used', idle(at(starts, 0.5)), 200, 'ms');
  report('From a tap to the next screen, median', idle(at(screens, 0.5)), 60, 'ms');
  report('From a tap to the next screen, 95 of 100', idle(at(screens, 0.95)), 120, 'ms');
  report('From a tap to its content, median', idle(at(contents, 0.5)), undefined, 'ms');
  report('From a tap to its content, 95 of 100', idle(at(contents, 0.95)), undefined, 'ms');
  report(
    'JavaScript before the home can be used',
    sum(loaded.map((file) => file.length)) / 1000,
    900,
    'KB',
  );
  report('Android bytecode in all', sum(bytecode()) / 1000, undefined, 'KB');
}

/** How long the fixed piece of work takes on an idle machine, in milliseconds. */
const idleWork = 10;

/** Runs in the page. Measures when the gate's wait ends, when the home screen shows, and how long a tap takes. */
function watch() {
  localStorage.setItem('@storage_Key', 'seen');
  localStorage.setItem('walkThrough', '-1');
  const today = new Date(new Date().setHours(0, 0, 0, 0)).toISOString();
  const newsRead = { date: today, shouldShow: false, counter: 1 };
  localStorage.setItem('showPromotionNewsModal', JSON.stringify(newsRead));

  /** Resolves to the time when the first frame with the expected content was drawn. Later work does not count. */
  const drawn = (found) =>
    new Promise((resolve) => {
      const end = () => resolve(performance.now());
      const look = () =>
        found()
          ? scheduler.postTask(end, { priority: 'user-blocking' })
          : requestAnimationFrame(look);
      requestAnimationFrame(look);
    });
  /** The time that the back end takes to answer, which does not count as the app's. */
  const answering = (from, to) => {
    let covered = from;
    let waited = 0;
    const calls = performance
      .getEntriesByType('resource')
      .filter((entry) => entry.initiatorType === 'xmlhttprequest');
    for (const call of calls.sort((one, other) => one.startTime - other.startTime)) {
      const start = Math.max(call.startTime, covered);
      const end = Math.min(call.responseEnd, to);
      if (end > start) {
        waited += end - start;
        covered = end;
      }
    }
    return waited;
  };

  const later = window.setTimeout;
  window.homeUsable = new Promise((resolve) => {
    window.setTimeout = (work, delay, ...rest) =>
      later(
        delay === 1800
          ? async () => {
              const from = performance.now();
              work();
              const to = await drawn(() => document.querySelector('[role=tab][aria-label=Home]'));
              resolve(to - from - answering(from, to));
            }
          : work,
        delay,
        ...rest,
      );
  });

  const seen = { visibilityProperty: true };
  const inFront = () =>
    [...document.querySelectorAll('[data-page]')].findLast((page) =>
      page.firstElementChild?.checkVisibility(seen),
    )?.dataset.page;
  const shows = (text) => {
    const named = `[aria-label="${text}"], [placeholder="${text}"]`;
    return [...document.querySelectorAll(`[dir=auto], ${named}`)].some(
      (element) =>
        (element.matches(named) || element.firstChild?.nodeValue === text) &&
        element.checkVisibility(seen),
    );
  };

  /** Runs a fixed piece of work after each tap, because on a busy machine a time alone means little. */
  window.timeWork = () => {
    const from = performance.now();
    const box = document.createElement('div');
    for (let at = 0; at < 300; at++) {
      const row = document.createElement('div');
      row.style.cssText = `display:flex;padding:${at % 7}px`;
      row.textContent = JSON.stringify({ at, square: at * at });
      box.append(row);
    }
    document.body.append(box);
    box.getBoundingClientRect();
    box.remove();
    return performance.now() - from;
  };

  /** Measures the times from the next tap until the screen shows, and until its text shows. */
  window.watchTap = ({ route, text }) => {
    window.tapTimes = undefined;
    const tapped = async (event) => {
      const since = (to) => to - event.timeStamp - answering(event.timeStamp, to);
      const screen = await drawn(() => inFront() === route);
      const content = shows(text) ? screen : await drawn(() => shows(text));
      window.tapTimes = { screen: since(screen), content: since(content) };
    };
    document.addEventListener('click', tapped, { capture: true, once: true });
  };
}

/** Opens every screen from the sign-in to a payment. Each step has its tap, its route and a text on the screen. */
async function tapThrough(page) {
  const taps = [];
  const button = (name) => page.getByRole('button', { name }).first();
  const tab = (name) => page.getByRole('tab', { name, exact: true }).last();
  const tap = async (control, route, text) => {
    await control.waitFor();
    await page.evaluate((next) => window.watchTap(next), { route, text });
    await control.click();
    const times = await (await page.waitForFunction(() => window.tapTimes)).jsonValue();
    await sleep(250);
    taps.push({ route, ...times, work: await page.evaluate(() => window.timeWork()) });
    await sleep(150);
  };
  const signIn = async (number, text) => {
    await tap(tab('Profile'), 'SuperAppLoginScreen', 'Mobile No. or Email');
    await page.getByPlaceholder('Mobile No. or Email').fill(number);
    await tap(button('Log In'), 'SuperAppOTP', 'OTP Sent!');
    await page
      .getByRole('textbox')
      .last()
      .fill((await outbox())[0].code);
    // This tap signs in to five services. It is not measured, because it does not just open a screen.
    await button('Next').click();
    await page.getByText(text).waitFor();
    await sleep(1000);
  };

  await signIn('60112223344', 'KESTREL App PIN Code Setting');
  await page.evaluate(() => sessionStorage.clear());
  await page.reload();
  await page.evaluate(() => window.homeUsable);
  await signIn('60123456789', 'Account Management');
  for (let round = 0; round < 3; round++) {
    await tap(tab('Notification'), 'SuperAppNotificationHome', 'Recent');
    await tap(button('Your bill is ready'), 'NotificationDetails', 'Back');
    await tap(button('Back'), 'SuperAppNotificationHome', 'Recent');
    await tap(tab('Home'), 'HomeSuperApp', 'Account Management');
    await tap(button(/60123456789/), 'Home', 'Pay Before');
    await tap(button(/Amount Due/), 'lineAccount', 'Account Balance');
    await tap(button('Back'), 'Home', 'Pay Before');
    await tap(button('Pay Bill'), 'PayBillMain', 'Enter Amount');
    await page.getByRole('tab', { name: 'Other', exact: true }).click();
    await tap(button('Select MSISDN'), 'SelectList', 'Daniel');
    await tap(button('Back'), 'PayBillMain', 'Enter Amount');
    await page.getByRole('tab', { name: 'Me', exact: true }).click();
    await button(/Payment Method/).click();
    await button('Credit Card').click();
    await tap(button('Pay Bill'), 'PaymentSecureSiteV2', 'Payments');
    await tap(button('Back'), 'PayBillMain', 'Enter Amount');
    await page.getByRole('alertdialog').getByRole('button').first().click();
    await tap(tab('Home'), 'Home', 'Pay Before');
    await tap(button('Back'), 'HomeSuperApp', 'Account Management');
  }
  return taps;
}

const outbox = async () => (await fetch(`${base}/outbox`)).json();
/** Returns the time that this share of the times does not exceed. */
const at = (times, share) =>
  times.toSorted((one, other) => one - other)[
    Math.min(times.length - 1, Math.floor(times.length * share))
  ];
const sum = (numbers) => numbers.reduce((all, one) => all + one, 0);

function* files(folder) {
  for (const name of readdirSync(folder)) {
    const file = join(folder, name);
    if (statSync(file).isDirectory()) yield* files(file);
    else yield file;
  }
}
const bytecode = () =>
  [...files(join(root, 'dist/bench'))]
    .filter((file) => file.endsWith('.hbc'))
    .map((file) => statSync(file).size);

function report(title, value, most, unit) {
  const limit = most ? `of ${most} ${unit}` : '';
  const verdict = most && value > most ? 'TOO MUCH' : '';
  console.log(
    `${title.padEnd(46)}${`${Math.round(value)} ${unit}`.padStart(9)}  ${limit}  ${verdict}`,
  );
}

const backend = spawn(process.execPath, ['--import', 'tsx', 'backend/start.ts'], {
  cwd: root,
  env: { ...process.env, BACKEND_PORT: '0', APP_FOLDER: 'dist/bench' },
});
const [greeting] = await once(backend.stdout, 'data');
const base = `http://localhost:${/\d+/.exec(greeting)[0]}`;
const browser = await chromium.launch({ executablePath });
try {
  await measure();
} finally {
  backend.kill();
  await browser.close();
}
