import { readFileSync } from 'node:fs';
import { join } from 'node:path';

import { installPackages, root, run } from './install.mjs';

/*
 * Builds the app for release. Whatever the build does not know it would look for on the phone itself, so
 * every service must be named, by an address that nobody can listen to.
 */

const config = readFileSync(join(root, 'src/config/appConfig.ts'), 'utf8');
const named = [...new Set(config.match(/EXPO_PUBLIC_\w+/g))];
const all = process.env.EXPO_PUBLIC_BACKEND_URL;

/** With one address for all services, the others need not be given. */
const optional = (name) =>
  !name.endsWith('_URL') || /FENWA|BACKEND|OBJECT_STORAGE|DOCUMENT_VIEWER/.test(name) || !!all;
const required = [
  'EXPO_PUBLIC_CARE_LINE',
  'EXPO_PUBLIC_DATA_SHORT_CODE',
  'EXPO_PUBLIC_DATA_KEYWORD',
  'EXPO_PUBLIC_ENQUIRIES',
  'EXPO_PUBLIC_BANK_EMAIL',
  'EXPO_PUBLIC_BANK_PHONE',
];

const missing = named.filter(
  (name) => !process.env[name] && (required.includes(name) || !optional(name)),
);
const open = named.filter(
  (name) => name.endsWith('_URL') && process.env[name] && !/^https:\/\//.test(process.env[name]),
);
if (missing.length || open.length) {
  if (missing.length) console.error(`Not set:\n  ${missing.join('\n  ')}`);
  if (open.length) console.error(`Not an https address:\n  ${open.join('\n  ')}`);
  console.error('\nNothing was built. src/config/appConfig.ts tells what each is for.');
  process.exit(1);
}

installPackages();
// The bundler's cache does not know of addresses: without clearing it, those of an earlier build stay.
run('npx', ['expo', 'export', '--clear', '--output-dir', 'dist/release', ...process.argv.slice(2)]);
