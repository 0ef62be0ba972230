/*
 * Runs the project's checks in sequence, from types, lint and unit tests to app bundles, generated
 * native projects and browser journeys. Packages and the browser are set up first, and that
 * browser is handed to the journeys at the end. The bundle and native steps share the `offline`
 * environment. Checks made here throw, which ends the script before later steps.
 */
import { spawnSync } from 'node:child_process';
import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { forTrials, installPackages, root, run } from './install.mjs';
import { runJourneys } from './journeys.mjs';

installPackages();
/**
 * A static import would be evaluated before `installPackages()` runs, so this module is loaded
 * only now.
 */
const { installBrowser } = await import('./browser.mjs');
const browser = await installBrowser();

const offline = { ...forTrials(), CI: '1' };
const step = (title) => console.log(`\n— ${title}`);

/** The permissions that the Android app may ask for. */
const permissions = [
  'CAMERA',
  'INTERNET',
  'MODIFY_AUDIO_SETTINGS',
  'READ_CONTACTS',
  'RECORD_AUDIO',
  'VIBRATE',
  'WRITE_EXTERNAL_STORAGE',
];

step('Types');
run('npx', ['tsc', '--noEmit']);

step('Lint');
run('npx', ['eslint', '.', '--max-warnings', '0']);
run('npx', ['prettier', '--check', '--log-level', 'warn', '.']);

step('Unit tests');
run('npx', ['jest']);

step("The phones' own code");
run('npx', ['jest', '-c', 'phones/jest.config.js']);

step('Android and iOS bundles');
const phones = ['expo', 'export', '-p', 'android', '-p', 'ios', '--output-dir', 'dist/phones'];
/**
 * This export is expected to fail, so it uses `spawnSync`, which returns a failing exit and its
 * stderr without throwing. Node leaves out variables whose value is undefined, so the child gets
 * no back-end address.
 */
const unconfigured = spawnSync('npx', phones, {
  cwd: root,
  env: { ...process.env, ...offline, EXPO_PUBLIC_BACKEND_URL: undefined },
  shell: process.platform === 'win32',
  encoding: 'utf8',
});
if (!unconfigured.stderr.includes('EXPO_PUBLIC_AUTH_URL')) {
  throw new Error('A release must ask for the addresses of its services');
}
run('npx', phones, offline);

step('Native projects');
prebuild();

step('Journeys in a browser');
runJourneys([], browser);

/** Generates the native projects outside the checkout, so that the checkout stays free of them. */
function prebuild() {
  const copy = mkdtempSync(join(tmpdir(), 'native-'));
  try {
    for (const name of [
      'package.json',
      'app.config.ts',
      'tsconfig.json',
      'assets',
      'plugins',
      'modules',
      'src',
    ]) {
      cpSync(join(root, name), join(copy, name), { recursive: true });
    }
    // Removing the copy later deletes this link, not the packages behind it.
    symlinkSync(join(root, 'node_modules'), join(copy, 'node_modules'), 'junction');
    run('npx', ['expo', 'prebuild', '--no-install'], offline, copy);
    // Both projects link our own native code by its build files, and say nothing when these are missing.
    for (const file of ['android/build.gradle', 'ios/WebVisits.podspec']) {
      if (!existsSync(join(copy, 'modules/web-visits', file))) throw new Error(`No ${file}`);
    }
    const gradle = readFileSync(join(copy, 'android/app/build.gradle'), 'utf8');
    // `[^}]*` stops at the first closing brace, so debug signing in another build type doesn't
    // match.
    if (/release \{[^}]*signingConfig signingConfigs\.debug/.test(gradle)) {
      throw new Error('The Android release is signed with a key that everybody has');
    }
    // A package may add permissions of its own. Both stores object to those that the app doesn't need.
    const manifest = readFileSync(join(copy, 'android/app/src/main/AndroidManifest.xml'), 'utf8');
    // Skips permissions marked for removal. The final `\b` stops the match from backtracking to a
    // shorter name, such as CAMER for a removed CAMERA.
    const asked = manifest.match(/(?<="android\.permission\.)\w+(?!" tools:node="remove")\b/g);
    const more = asked.filter((name) => !permissions.includes(name));
    if (more.length) throw new Error(`The Android app asks for ${more}`);
    const texts = readFileSync(join(copy, 'ios/TARVOKESTREL/Info.plist'), 'utf8');
    const question = /Allow \$\(PRODUCT_NAME\) [^<]+/.exec(texts);
    if (question) throw new Error(`The iOS app asks: ${question}`);
  } finally {
    rmSync(copy, { recursive: true, force: true });
  }
}
