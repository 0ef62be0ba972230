import { installPackages, run } from './install.mjs';

/* Tests a release without the tools of Android and iOS. Makes the same bundles and checks the same settings. */

installPackages();
const asked = process.argv.slice(2);
const platforms = asked.length ? asked : ['-p', 'android', '-p', 'ios'];
run('npx', ['expo', 'export', '--output-dir', 'dist/release', ...platforms]);
