import { readdirSync } from 'node:fs';
import { defineConfig, globalIgnores } from 'eslint/config';
import expo from 'eslint-config-expo/flat.js';
import globals from 'globals';

/** Imports run down this list only. Areas open each other by route name; what two of them need moves to `shared` or `ui`. */
const layers = ['app', 'screens', 'shared', 'ui', 'services', 'base', 'platform'];
const areas = readdirSync(new URL('src/screens/', import.meta.url));
const oneWay = [
  ...layers.flatMap((layer, i) =>
    layers.slice(0, i).map(above => ({
      target: `src/${layer}`,
      from: `src/${above}`,
      // Where the servers are is known everywhere.
      except: above === 'base' ? ['settings.ts'] : [],
    })),
  ),
  ...areas.map(area => ({ target: `src/screens/${area}`, from: 'src/screens', except: [area] })),
];

const off = rules => Object.fromEntries(rules.map(rule => [rule, 'off']));

/** Rules here catch mistakes. How code looks is left to whoever writes it, and types to the type check. */
export default defineConfig([
  globalIgnores(['dist/', '.expo/', 'android/', 'ios/', 'public/']),
  expo,
  {
    linterOptions: { reportUnusedDisableDirectives: 'error' },
    rules: {
      ...off([
        // The type check knows these better.
        'import/no-unresolved',
        'import/named',
        'import/namespace',
        'import/export',
        // Taste.
        'import/first',
        'import/no-duplicates',
        'import/no-named-as-default',
        'import/no-named-as-default-member',
        'react/display-name',
        'react/no-unescaped-entities',
        // Screens ask the academy when they open.
        'react-hooks/set-state-in-effect',
      ]),
      'import/no-restricted-paths': ['error', { zones: oneWay }],
      // The browser build takes what a module exports as soon as it is imported.
      'import/no-mutable-exports': 'error',
      'no-restricted-imports': [
        'error',
        {
          name: 'expo-image',
          importNames: ['Image'],
          message: 'Take `Image` of "@/ui/Image", which tells screen readers what only decorates.',
        },
      ],
      'no-restricted-properties': [
        'error',
        {
          object: 'Platform',
          property: 'OS',
          message: 'Ask `phone` of "@/platform/os", which a browser and tests can steer.',
        },
      ],
      'no-restricted-syntax': [
        'error',
        {
          selector: 'JSXAttribute[name.name="accessibilityState"]',
          message: 'Browsers ignore it. Use aria-selected, aria-checked, aria-disabled or aria-expanded.',
        },
      ],
    },
  },
  {
    files: ['**/*.ts', '**/*.tsx'],
    rules: off([
      '@typescript-eslint/array-type',
      '@typescript-eslint/consistent-type-assertions',
      '@typescript-eslint/no-require-imports',
    ]),
  },
  { files: ['src/app/routes.ts'], rules: off(['@typescript-eslint/no-empty-object-type']) },
  { files: ['src/platform/os.ts'], rules: off(['no-restricted-properties']) },
  {
    files: ['src/ui/Image.tsx', 'src/platform/pictureSize.ts', '**/*.test.tsx'],
    rules: off(['no-restricted-imports']),
  },
  {
    // These run in Node.js, and parts of the browser tests in the page.
    files: ['*.js', '*.mjs', 'scripts/**', 'e2e/**', 'academy/**'],
    languageOptions: { globals: { ...globals.node, ...globals.browser } },
  },
  { files: ['src/testing/**', '**/*.test.ts', '**/*.test.tsx'], languageOptions: { globals: globals.jest } },
]);
