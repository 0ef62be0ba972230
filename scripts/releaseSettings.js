const { readFileSync } = require('node:fs');

const config = readFileSync(require.resolve('../src/config/appConfig.ts'), 'utf8');
const addresses = [...new Set(config.match(/EXPO_PUBLIC_\w+_URL/g))];
/** The addresses that a release can do without. */
const optional = /BACKEND|REWARD|SSOA|FAMILY_PLAN|OBJECT_STORAGE|DOCUMENT_VIEWER/;
const texts = [
  'EXPO_PUBLIC_CARE_LINE',
  'EXPO_PUBLIC_DATA_SHORT_CODE',
  'EXPO_PUBLIC_DATA_KEYWORD',
  'EXPO_PUBLIC_ENQUIRIES',
  'EXPO_PUBLIC_BANK_EMAIL',
  'EXPO_PUBLIC_BANK_PHONE',
];

const isSet = (name) => !!process.env[name];

/** The settings for pictures: a bucket, either in the operator's own storage or in a region. */
const pictures = () => [
  'EXPO_PUBLIC_S3_BUCKET',
  ...(isSet('EXPO_PUBLIC_OBJECT_STORAGE_URL') ? [] : ['EXPO_PUBLIC_S3_REGION']),
];

function isList(text) {
  try {
    return Array.isArray(JSON.parse(text));
  } catch {
    return false;
  }
}

let checked = false;

/**
 * Stops a production bundle when the address of a service is missing: the app could not find that service.
 * Each address must be https, so that nobody can listen.
 */
module.exports = function checkSettings() {
  const all = process.env.EXPO_PUBLIC_BACKEND_URL;
  // Bundles for tests and measurements are served by the stand-in itself.
  if (all === '/' || checked) return;

  const services = all ? [] : [...addresses.filter((name) => !optional.test(name)), ...pictures()];
  const missing = [...services, ...texts].filter((name) => !isSet(name));
  const open = addresses.filter((name) => isSet(name) && !/^https:\/\//.test(process.env[name]));
  if (missing.length || open.length) {
    const list = (title, names) => (names.length ? `${title}:\n  ${names.join('\n  ')}\n\n` : '');
    throw new Error(
      `${list('Not set', missing)}${list('Not an https address', open)}` +
        'Nothing was built. src/config/ tells what each is for.',
    );
  }

  checked = true;
  for (const platform of ['ANDROID', 'IOS', 'WEB']) {
    const name = `EXPO_PUBLIC_GOOGLE_${platform}_CLIENT_ID`;
    if (!isSet(name)) console.warn(`${name} is not set: no sign-in with Google there.`);
  }
  const plans = 'EXPO_PUBLIC_INSTALMENT_PLANS';
  if (!isSet(plans)) console.warn(`${plans} is not set: the market offers no instalments.`);
  else if (!isList(process.env[plans])) throw new Error(`${plans} is not a list in JSON.`);
};
