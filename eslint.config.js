/*
 * Sets the lint rules by kind of file: general ones for TypeScript, Angular's for the app's code
 * and templates, and stricter import rules for `libs/core`. ESLint applies the matching blocks in
 * order, and a later block wins where two set the same rule.
 */
import angular from 'angular-eslint';
import prettier from 'eslint-config-prettier';
import { defineConfig, globalIgnores } from 'eslint/config';
import tseslint from 'typescript-eslint';

/**
 * Type imports stay allowed, as they vanish when the code is compiled and so load nothing.
 */
const heavyRoot = {
  name: '@ionic/angular',
  message: 'Import from the component’s own address, such as @ionic/angular/ion-button.',
  allowTypeImports: true,
};

/** Refuses imports by `../`: only `./` within a folder, and `@core/` for other folders. */
const noWayUp = {
  regex: '^\\.\\./(?!.*\\.json$)',
  message: 'Import it as @core/…, so that a file can move without its imports.',
};

/**
 * Options of a rule are replaced by a later block, not merged, so the block for `libs/core` has to
 * name `heavyRoot` again beside `noWayUp`. The latter refuses "../lists/sort" but lets
 * "../../package.json" pass, since its pattern excepts paths that end in ".json". Prettier's block
 * stands last because it turns off rules on formatting that the blocks before may have turned on.
 */
export default defineConfig([
  globalIgnores([
    'dist/',
    '.angular/',
    'node_modules/',
    '**/*.generated.ts',
    'test-results/',
    'playwright-report/',
    '**/*.js',
    '**/*.mjs',
  ]),
  {
    files: ['**/*.ts'],
    extends: [tseslint.configs.recommended, tseslint.configs.stylistic],
    languageOptions: { parserOptions: { projectService: true, tsconfigRootDir: import.meta.dirname } },
    rules: {
      '@typescript-eslint/no-floating-promises': [
        'error',
        { allowForKnownSafeCalls: [{ from: 'package', name: 'test', package: 'node:test' }] },
      ],
      '@typescript-eslint/no-explicit-any': 'error',
      '@typescript-eslint/consistent-type-imports': [
        'error',
        { fixStyle: 'inline-type-imports', disallowTypeAnnotations: false },
      ],
      '@typescript-eslint/no-unused-vars': [
        'error',
        { argsIgnorePattern: '^_', varsIgnorePattern: '^_', ignoreRestSiblings: true },
      ],
    },
  },
  {
    files: ['src/**/*.ts', 'libs/**/*.ts', 'editions/**/*.ts'],
    extends: [angular.configs.tsRecommended],
    processor: angular.processInlineTemplates,
    rules: {
      '@typescript-eslint/no-restricted-imports': ['error', { paths: [heavyRoot] }],
      // Form fields have outputs called onFocus, onBlur and onChange.
      '@angular-eslint/no-output-on-prefix': 'off',
    },
  },
  {
    files: ['src/**/*.ts', 'libs/**/*.ts', 'editions/**/*.ts'],
    ignores: ['**/*.spec.ts'],
    rules: {
      'no-restricted-syntax': [
        'error',
        {
          selector: 'ObjectExpression > SpreadElement > ObjectExpression',
          message: 'Write the members themselves: spread, a misspelt option compiles.',
        },
      ],
    },
  },
  {
    files: ['libs/core/**/*.ts'],
    rules: { '@typescript-eslint/no-restricted-imports': ['error', { paths: [heavyRoot], patterns: [noWayUp] }] },
  },
  {
    files: ['**/*.html'],
    extends: [angular.configs.templateRecommended, angular.configs.templateAccessibility],
    rules: {
      '@angular-eslint/template/label-has-associated-control': ['error', { controlComponents: ['app-ds-button'] }],
    },
  },
  prettier,
]);
