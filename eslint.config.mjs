import { createTypeScriptImportResolver } from 'eslint-import-resolver-typescript';
import importX from 'eslint-plugin-import-x';
import reactHooks from 'eslint-plugin-react-hooks';
import tseslint from 'typescript-eslint';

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
  'react-native-webview',
  'react-native-zoom-toolkit',
  '@sentry/react-native',
];

// What each layer must not import. Types may cross (`import type`); running code may not.
const UPPER = ['store', 'navigation', 'shell'];
const CAPABILITIES = ['session', 'locales', 'contacts', 'tasks', 'conversations', 'sync'];
const DATA = ['database', 'api'];
const layers = [
  {
    target: ['host', 'config', 'theme', 'i18n', 'formatting', 'device'],
    from: ['components', 'analytics', ...DATA, ...CAPABILITIES, ...UPPER],
  },
  { target: ['analytics'], from: ['components', ...CAPABILITIES, ...UPPER] },
  { target: ['components'], from: [...DATA, ...CAPABILITIES, ...UPPER] },
  { target: DATA, from: ['components', ...CAPABILITIES, ...UPPER] },
  { target: CAPABILITIES, from: UPPER },
];
// The doors, open to every layer: modules that import no other running code of ours, and the root reducer
// for its type. Whoever ran it from below would close a circle, which no-cycle reports.
const DOORS = [
  'access',
  'rootReducer',
  'hooks',
  'routes',
  'NavigationService',
  'NavigationShortcuts',
  'patchReducer',
  '*Types',
  'logError',
  '*Actions',
].map((name) => `**/src/*/${name}.ts`);

// What the screens of capabilities also take from above: wrappers, headers, header options and the global action button.
const SCREEN_KIT = [
  'navigation/*.component.tsx',
  'navigation/{fab,headers,tracking}/*',
  'navigation/navigatorOptions.ts',
  'navigation/setParams.ts',
  'navigation/routeHomes.ts',
].map((name) => `**/src/${name}`);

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
      'import-x/no-restricted-paths': [
        'error',
        {
          zones: layers.flatMap(({ target, from }) =>
            target.flatMap((folder) =>
              from.map((source) => ({
                target: `./src/${folder}`,
                from: `./src/${source}/**/*`,
                except: CAPABILITIES.includes(folder) ? [...DOORS, ...SCREEN_KIT] : DOORS,
              })),
            ),
          ),
        },
      ],
      'no-restricted-imports': [
        'error',
        { patterns: [{ group: DEVICE_PACKAGES, message: 'Device packages belong to src/host.' }] },
      ],
    },
  },
  { files: ['src/host/**'], rules: { 'no-restricted-imports': 'off' } },
  // The one component among the leaves; it draws with the kit, which imports it nowhere.
  {
    files: ['src/device/PermissionPlaceholder.component.tsx'],
    rules: { 'import-x/no-restricted-paths': 'off' },
  },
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
    files: ['scripts/**', 'service/**', 'e2e/**', 'bench/**', '*.js'],
    rules: { 'no-console': 'off', '@typescript-eslint/no-require-imports': 'off' },
  },
  { files: ['**/*.js'], rules: { '@typescript-eslint/no-require-imports': 'off' } },
);
