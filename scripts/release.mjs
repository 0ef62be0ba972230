import { installPackages, run } from './install.mjs';

/*
 * Tries a release without the tools of Android and iOS: the same bundles, and the same questions about the
 * settings.
 */

installPackages();
const asked = process.argv.slice(2);
const platforms = asked.length ? asked : ['-p', 'android', '-p', 'ios'];
run('npx', ['expo', 'export', '--output-dir', 'dist/release', ...platforms]);
