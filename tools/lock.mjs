import { mkdirSync, rmSync, statSync, writeFileSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { setTimeout as sleep } from 'node:timers/promises';
import { fileURLToPath } from 'node:url';

const folder = join(dirname(fileURLToPath(import.meta.url)), '../.angular/locks');
const abandonedMs = 10_000;

/**
 * Runs a task while no other process of this clone runs one with the same name. The lock file is written every second, so that
 * the lock of a killed process expires.
 * @template T
 * @param {string} name
 * @param {() => Promise<T>} task
 * @returns {Promise<T>}
 */
export async function alone(name, task) {
  const file = join(folder, name);
  mkdirSync(folder, { recursive: true });
  while (!taken(file)) await sleep(200);
  // Writes the file again instead of only changing its time: if this machine stood still for a while, another process may have
  // removed it.
  const heartbeat = setInterval(() => writeFileSync(file, String(Date.now())), 1000);
  try {
    return await task();
  } finally {
    clearInterval(heartbeat);
    rmSync(file, { force: true });
  }
}

/** @param {string} file */
function taken(file) {
  try {
    writeFileSync(file, '', { flag: 'wx' });
    return true;
  } catch (error) {
    if (/** @type {NodeJS.ErrnoException} */ (error).code !== 'EEXIST') throw error;
    const touched = statSync(file, { throwIfNoEntry: false })?.mtimeMs;
    if (touched && Date.now() - touched > abandonedMs) rmSync(file, { force: true });
    return false;
  }
}
