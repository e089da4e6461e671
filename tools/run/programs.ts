/*
 * Builds command lines for the installed tools from their entry scripts, as arrays that `start`
 * and `run` accept.
 */
import { join } from 'node:path';

/**
 * Children also start in this folder, unless their options name another `cwd`.
 */
export const root = join(import.meta.dirname, '../..');

const programs = {
  ng: '@angular/cli/bin/ng.js',
  ngc: '@angular/compiler-cli/bundles/src/bin/ngc.js',
  depcruise: 'dependency-cruiser/bin/dependency-cruiser.mjs',
  eslint: 'eslint/bin/eslint.js',
  'graphql-codegen': '@graphql-codegen/cli/esm/bin.js',
  knip: 'knip/bin/knip.js',
  playwright: '@playwright/test/cli.js',
  prettier: 'prettier/bin/prettier.cjs',
  tsc: 'typescript/bin/tsc',
};

/** Command line of an installed program, run with this process's Node. */
export const program = (name: keyof typeof programs, ...args: string[]): string[] => [
  process.execPath,
  join(root, 'node_modules', programs[name]),
  ...args,
];
