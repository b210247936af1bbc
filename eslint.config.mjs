/*
 * Configures ESLint for the whole repository and enforces the layering of src. The folder lists
 * are turned into rungs, and the rungs into zones that stop a folder from importing anything above
 * it. Device packages and some React Native exports are banned in src outside src/host. The config
 * entries apply in order, and a later one overrides an earlier one for the files both match.
 */
import { readdirSync } from 'node:fs';
import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import importX from 'eslint-plugin-import-x';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

/**
 * The patterns work as in a gitignore file, so the exception for expo-modules-core has to follow
 * the expo-* pattern that it loosens. The bare package expo has no hyphen and is not matched.
 */
const DEVICE_PACKAGES = [
  'expo-*',
  '!expo-modules-core',
  '@react-native-async-storage/*',
  '@react-native-community/netinfo',
  '@react-native-community/datetimepicker',
  '@react-native-community/slider',
  'lottie-*',
  'react-native-compressor',
  'react-native-image-crop-picker',
  'react-native-nitro-*',
  'react-native-vision-camera*',
  'react-native-keyboard-controller',
  'react-native-safe-area-context',
  'react-native-webview',
  'react-native-zoom-toolkit',
  '@sentry/react-native',
];

// Exports of React Native that are wrong edge to edge or do nothing in the browser.
const REPLACED_EXPORTS = [
  [['Dimensions', 'useWindowDimensions'], 'Use useAppWindow from src/host/useAppWindow.'],
  [['SafeAreaView'], 'Use a View: AppWindow keeps every screen clear of the system bars.'],
  [['BackHandler'], 'Use useBackKey from src/host/useBackKey.'],
  [['RefreshControl'], 'Use RefreshControl from src/host/refreshControl.'],
].map(([importNames, message]) => ({ name: 'react-native', importNames, message }));

// A folder of src imports only those before it. Every folder that is not named here is a capability; capabilities
// stand between the two lists and may import each other.
const BELOW_CAPABILITIES = [
  'utils',
  'config',
  'generated',
  'theme',
  'static',
  'host',
  'i18n',
  'state',
  'device',
  'formatting',
  'flags',
  'api',
  'database',
  'analytics',
  'components',
  'navigation',
];
/**
 * The order counts here too: shell may import store, but store may not import shell.
 */
const ABOVE_CAPABILITIES = ['store', 'shell', 'histories'];

/**
 * Read from disk when the config loads, so a new folder in src becomes a capability without an
 * edit here. Files directly in src are skipped.
 */
const capabilities = readdirSync(new URL('src', import.meta.url), { withFileTypes: true })
  .filter((entry) => entry.isDirectory())
  .map(({ name }) => name)
  .filter((name) => ![...BELOW_CAPABILITIES, ...ABOVE_CAPABILITIES].includes(name));
/**
 * The capabilities go in as one nested array and so share a single rung. Wrapping and flattening
 * treats both kinds alike: utils becomes a list of one path, the capabilities a list of many.
 */
const rungs = [...BELOW_CAPABILITIES, capabilities, ...ABOVE_CAPABILITIES].map((rung) =>
  [rung].flat().map((folder) => `./src/${folder}`),
);
/**
 * Each rung is barred from those after it. For navigation these are the capabilities, store, shell
 * and histories. The last rung has nothing above it and needs no zone. Capabilities don't appear
 * in their own from list, which is why they may import each other.
 */
const zones = rungs.slice(0, -1).map((target, index) => ({ target, from: rungs.slice(index + 1).flat() }));

/**
 * The entry for src/host has to stay after the one that sets no-restricted-imports. Switching that
 * rule off there lifts both the device package ban and the replaced exports.
 */
export default tseslint.config(
  { ignores: ['node_modules', 'dist', 'build', 'android', '.expo', 'expo-env.d.ts', '**/*.generated.ts'] },
  ...tseslint.configs.recommended,
  reactHooks.configs.flat['recommended-latest'] ?? reactHooks.configs.flat.recommended,
  {
    files: ['**/*.{ts,tsx}'],
    plugins: { 'import-x': importX },
    settings: {
      ...importX.flatConfigs.typescript.settings,
      'import-x/resolver-next': [createTypeScriptImportResolver()],
    },
    rules: {
      'import-x/no-cycle': ['error', { ignoreExternal: true }],
      'import-x/no-duplicates': 'error',
      '@typescript-eslint/consistent-type-imports': 'error',
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/no-unused-vars': ['error', { argsIgnorePattern: '^_', varsIgnorePattern: '^_' }],
      'no-console': ['error', { allow: ['error', 'warn'] }],
      eqeqeq: 'error',
      'max-lines': ['error', { max: 450, skipBlankLines: true, skipComments: true }],
    },
  },
  {
    files: ['src/**/*.{ts,tsx}'],
    ignores: ['src/**/*.test.{ts,tsx}'],
    rules: {
      'import-x/no-restricted-paths': ['error', { zones }],
      'no-restricted-imports': [
        'error',
        {
          paths: REPLACED_EXPORTS,
          patterns: [{ group: DEVICE_PACKAGES, message: 'Device packages belong to src/host.' }],
        },
      ],
    },
  },
  { files: ['src/host/**'], rules: { 'no-restricted-imports': 'off' } },

  {
    files: ['src/**/*.tsx'],
    ignores: ['src/theme/**', 'src/**/*.test.tsx'],
    rules: {
      'no-restricted-syntax': [
        'error',
        { selector: 'Literal[value=/^#[0-9a-fA-F]{3,8}$/]', message: 'Take colours from src/theme.' },
        { selector: "Property[key.name='fontSize'] > Literal", message: 'Take text sizes from src/theme.' },
      ],
    },
  },
  {
    files: ['scripts/**', 'service/**', 'e2e/**', 'phone/**', 'bench/**', '*.js'],
    rules: { 'no-console': 'off', '@typescript-eslint/no-require-imports': 'off' },
  },
  { files: ['**/*.js'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
);
