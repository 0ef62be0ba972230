import { cpSync, existsSync, mkdtempSync, readFileSync, rmSync, symlinkSync } from 'node:fs';
import { tmpdir } from 'node:os';
import { join } from 'node:path';

import { installPackages, root, run } from './install.mjs';

installPackages();
const { installBrowser } = await import('./browser.mjs');
const browser = await installBrowser();

const offline = { EXPO_OFFLINE: '1', EXPO_NO_TELEMETRY: '1', CI: '1' };
const step = (title) => console.log(`\n— ${title}`);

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
run(
  'npx',
  ['expo', 'export', '-p', 'android', '-p', 'ios', '--output-dir', 'dist/phones'],
  offline,
);

step('Native projects');
prebuild();

step('Web bundle');
run('npx', ['expo', 'export', '-p', 'web', '--output-dir', 'dist/web'], {
  ...offline,
  EXPO_PUBLIC_BACKEND_URL: '/',
});

step('Journeys in a browser');
run('npx', ['playwright', 'test'], { CHROMIUM: browser });

/** Generates the native projects beside the checkout, which stays free of them. */
function prebuild() {
  const copy = mkdtempSync(join(tmpdir(), 'native-'));
  try {
    for (const name of [
      'package.json',
      'app.config.ts',
      'tsconfig.json',
      'assets',
      'plugins',
      'src',
    ]) {
      cpSync(join(root, name), join(copy, name), { recursive: true });
    }
    symlinkSync(join(root, 'node_modules'), join(copy, 'node_modules'), 'junction');
    run('npx', ['expo', 'prebuild', '--no-install'], offline, copy);
    for (const project of ['android/app/build.gradle', 'ios/Podfile']) {
      if (!existsSync(join(copy, project))) throw new Error(`${project} was not generated`);
    }
    const gradle = readFileSync(join(copy, 'android/app/build.gradle'), 'utf8');
    if (/release \{[^}]*signingConfig signingConfigs\.debug/.test(gradle)) {
      throw new Error('The Android release is signed with a key that everybody has');
    }
  } finally {
    rmSync(copy, { recursive: true, force: true });
  }
}
