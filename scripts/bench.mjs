import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { readdirSync, readFileSync, statSync } from 'node:fs';
import { join } from 'node:path';
import { gzipSync } from 'node:zlib';

import { installPackages, root, run } from './install.mjs';

installPackages();
const { installBrowser } = await import('./browser.mjs');
const { chromium } = await import('@playwright/test');

const slower = 4;
const sleep = (milliseconds) => new Promise((resolve) => setTimeout(resolve, milliseconds));

const executablePath = await installBrowser();
const offline = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', EXPO_PUBLIC_BACKEND_URL: '/' };
run('npx', ['expo', 'export', '-p', 'web', '-p', 'android', '--output-dir', 'dist/bench'], offline);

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
  if (process.env.VERBOSE) console.table(taps);
  const times = taps.map(({ time }) => time).sort((one, other) => one - other);

  report(
    'From the gate to a home that can be used',
    at(
      starts.sort((a, b) => a - b),
      0.5,
    ),
    500,
    'ms',
  );
  report('From a tap to the next screen, median', at(times, 0.5), 100, 'ms');
  report('From a tap to the next screen, 95 of 100', at(times, 0.95), 200, 'ms');
  report(
    'JavaScript before the home can be used',
    sum(loaded.map((file) => file.length)) / 1000,
    900,
    'KB',
  );
  report('Android bytecode in all', sum(bytecode()) / 1000, undefined, 'KB');
}

/** Runs in the page: notes when the gate's wait ends, when the home stands, and what a tap costs. */
function watch() {
  localStorage.setItem('@storage_Key', 'seen');
  localStorage.setItem('walkThrough', '-1');
  const today = new Date(new Date().setHours(0, 0, 0, 0)).toISOString();
  const newsRead = { date: today, shouldShow: false, counter: 1 };
  localStorage.setItem('showPromotionNewsModal', JSON.stringify(newsRead));

  /** When the first frame with what is looked for has been drawn. */
  const drawn = (found) =>
    new Promise((resolve) => {
      const look = () =>
        found() ? setTimeout(() => resolve(performance.now())) : requestAnimationFrame(look);
      requestAnimationFrame(look);
    });
  /** The answers of the back end are not the app's time. */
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

  /** Resolves to the time from the next tap until an element with this text can be seen. */
  window.nextTap = (text) =>
    new Promise((resolve) => {
      const named = `[aria-label="${text}"], [placeholder="${text}"]`;
      const shows = () =>
        [...document.querySelectorAll(`[dir=auto], ${named}`)].some(
          (element) =>
            (element.matches(named) || element.firstChild?.nodeValue === text) &&
            element.checkVisibility(),
        );
      const tapped = async (event) => {
        const from = event.timeStamp;
        const to = await drawn(shows);
        resolve(to - from - answering(from, to));
      };
      document.addEventListener('click', tapped, { capture: true, once: true });
    });
}

/** Every screen from the sign-in to a payment, each by its tap and a text that it shows. */
async function tapThrough(page) {
  const taps = [];
  const button = (name) => page.getByRole('button', { name }).first();
  const tab = (name) => page.getByRole('tab', { name, exact: true }).last();
  const tap = async (control, text) => {
    await control.waitFor();
    const measured = page.evaluate((shown) => window.nextTap(shown), text);
    const [time] = await Promise.all([measured, control.click()]);
    taps.push({ text, time });
    await sleep(400);
  };
  const signIn = async (number, text) => {
    await tap(tab('Profile'), 'Mobile No. or Email');
    await page.getByPlaceholder('Mobile No. or Email').fill(number);
    await tap(button('Log In'), 'OTP Sent!');
    await page
      .getByRole('textbox')
      .last()
      .fill((await outbox())[0].code);
    // What follows this tap is a sign-in to five services, not a screen.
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
    await tap(tab('Notification'), 'Recent');
    await tap(button('Your bill is ready'), 'Back');
    await tap(button('Back'), 'Recent');
    await tap(tab('Home'), 'Account Management');
    await tap(button(/60123456789/), 'Pay Before');
    await tap(button(/60123456789: Amount Due/), 'Account Balance');
    await tap(button('Back'), 'Pay Before');
    await tap(button('Pay Bill'), 'Enter Amount');
    await page.getByRole('tab', { name: 'Other', exact: true }).click();
    await tap(button('Select MSISDN'), 'Daniel');
    await tap(button('Back'), 'Enter Amount');
    await page.getByRole('tab', { name: 'Me', exact: true }).click();
    await button(/Payment Method/).click();
    await button('Credit Card').click();
    await tap(button('Pay Bill'), 'Payments');
    await tap(button('Back'), 'Enter Amount');
    await tap(tab('Home'), 'Pay Before');
    await tap(button('Back'), 'Account Management');
  }
  return taps;
}

const outbox = async () => (await fetch(`${base}/outbox`)).json();
const at = (sorted, share) =>
  sorted[Math.min(sorted.length - 1, Math.floor(sorted.length * share))];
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
