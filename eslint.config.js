const { defineConfig } = require('eslint/config');
const expo = require('eslint-config-expo/flat');

/** Each room may look only at the rooms below it; see "Where things live" in the README. */
const room = (folder, closed) => ({
  files: [`src/${folder}/**/*.{ts,tsx}`],
  ignores: ['**/*.test.{ts,tsx}'],
  rules: {
    'no-restricted-imports': [
      'error',
      {
        patterns: closed.map((name) => ({
          group: [`\\#/${name}/*`],
          message: `${folder} must not know ${name}.`,
        })),
      },
    ],
  },
});

module.exports = defineConfig([
  expo,
  { ignores: ['dist/*', 'android/*', 'ios/*', '.expo/*', 'test-results/*'] },
  {
    rules: {
      // TypeScript knows better than the plugin what a name means.
      '@typescript-eslint/no-redeclare': 'off',
      'import/no-named-as-default-member': 'off',
      // What the compiler can't read it leaves as it is: drawn anew each time, without a word.
      'react-hooks/todo': 'error',
    },
  },
  // A screen's module is loaded when the screen is first opened.
  {
    files: ['src/shell/**', 'src/screens/**/routes.ts', 'phones/**'],
    rules: { '@typescript-eslint/no-require-imports': 'off' },
  },
  { settings: { 'import/resolver': { typescript: { project: './tsconfig.json' } } } },
  room('platform', ['shell', 'screens', 'components', 'hooks', 'api', 'store', 'i18n', 'utils']),
  room('config', ['shell', 'screens', 'components', 'hooks', 'api', 'store', 'i18n']),
  room('api', ['shell', 'screens', 'components', 'hooks', 'store']),
  room('utils', ['shell', 'screens', 'components', 'hooks', 'store']),
  room('store', ['shell', 'screens', 'components', 'hooks']),
  room('components', ['shell', 'screens']),
  room('hooks', ['shell', 'screens']),
  room('screens', ['shell', 'platform']),
]);
