import { fileURLToPath } from 'node:url';

import { findBrowser } from './browser.mjs';
import { forTrials, run } from './install.mjs';

/** Makes the web bundle and runs the journeys in it. `args` are passed on to the test runner. */
export function runJourneys(args, browser = findBrowser()) {
  const offline = { ...forTrials(), CI: '1' };
  run('npx', ['expo', 'export', '-p', 'web', '--output-dir', 'dist/web'], offline);
  run('npx', ['playwright', 'test', ...args], browser && { CHROMIUM: browser });
}

if (process.argv[1] === fileURLToPath(import.meta.url)) runJourneys(process.argv.slice(2));
