// Installs missing packages. Runs before every other command, on Node 20 and without any package. Prints to standard error only,
// since the output of the command itself may be redirected to a file.
import { spawn } from 'node:child_process';
import { existsSync, readFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = join(dirname(fileURLToPath(import.meta.url)), '..');
const read = (file) => JSON.parse(readFileSync(join(root, file), 'utf8'));

/** Whether node_modules contains what package-lock.json lists. Packages for other systems may be missing. */
function complete() {
  if (!existsSync(join(root, 'node_modules/node/bin/node')) || !existsSync(join(root, 'node_modules/.package-lock.json')))
    return false;
  const { packages: installed } = read('node_modules/.package-lock.json');
  return Object.entries(read('package-lock.json').packages).every(
    ([path, wanted]) => !path || (installed[path] ? installed[path].version === wanted.version : wanted.optional),
  );
}

/** Whether package-lock.json matches package.json. After an edit by hand it doesn't, and `npm ci` would refuse it. */
function lockIsCurrent() {
  const { dependencies, devDependencies } = read('package.json');
  const locked = read('package-lock.json').packages[''];
  const sorted = (...lists) => JSON.stringify(lists.map((list) => Object.entries(list ?? {}).sort()));
  return sorted(dependencies, devDependencies) === sorted(locked.dependencies, locked.devDependencies);
}

/** Chooses the fastest npm command: adds a few missing packages, or installs all of them if there are none. */
function wayToInstall() {
  if (!lockIsCurrent()) return ['install'];
  return existsSync(join(root, 'node_modules/.package-lock.json')) ? ['install', '--no-save'] : ['ci'];
}

const offline = /ENOTFOUND|EAI_AGAIN|ECONNREFUSED|ECONNRESET|ETIMEDOUT|ENETUNREACH|ERR_SOCKET_TIMEOUT|ENOTCACHED/;

/** Runs npm with the Node that started this script: the one in node_modules may be replaced meanwhile. */
function runNpm(...args) {
  const { npm_execpath: npm, npm_node_execpath: node } = process.env;
  const options = { cwd: root, stdio: ['ignore', process.stderr, 'pipe'] };
  const child = npm
    ? spawn(node ?? process.execPath, [npm, ...args, '--loglevel=error'], options)
    : spawn('npm', [...args, '--loglevel=error'], { ...options, shell: process.platform === 'win32' });
  let errors = '';
  child.stderr.on('data', (text) => (errors += text));
  return new Promise((done) => {
    child.on('error', (error) => done({ failed: true, errors: String(error) }));
    child.on('close', (code) => done({ failed: code !== 0, errors }));
  });
}

/**
 * Installs the packages. Checks first whether the registry answers: without a network, npm would wait minutes for each package.
 */
async function install() {
  const { errors } = await runNpm('ping', '--fetch-retries=0', '--fetch-timeout=20000');
  const source = offline.test(errors) ? '--offline' : '--prefer-offline';
  return runNpm(...wayToInstall(), source, '--fetch-retries=1', '--no-audit', '--no-fund');
}

async function main() {
  const [major] = process.versions.node.split('.');
  if (Number(major) < 20) throw new Error(`Node.js 20 or newer is needed, this is ${process.versions.node}.`);
  if (lockIsCurrent() && complete()) return;
  const { alone } = await import('./lock.mjs');
  await alone('install', async () => {
    if (lockIsCurrent() && complete()) return;
    console.error('Installing packages…');
    const { failed, errors } = await install();
    if (failed && offline.test(errors)) {
      throw new Error('The packages cannot be installed: their registry does not answer. Is there a network connection?');
    }
    if (failed || !complete()) throw new Error(`The packages cannot be installed:\n${errors.trim()}`);
  });
}

main().catch((error) => {
  console.error(error.message);
  process.exitCode = 1;
});
