/*
 * Looks for a Chromium that can be run, and installs one if there is none. The exit codes of the
 * installers aren't looked at: after each attempt the search runs again, and only a file that it
 * finds counts.
 */
import { accessSync, constants, existsSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { chromium } from '@playwright/test';
import { run } from './children.ts';
import { program } from './programs.ts';

/**
 * The order matters only within one folder, since an earlier folder on the PATH wins with
 * whichever name it has.
 */
const names = ['chromium', 'chromium-browser', 'google-chrome', 'google-chrome-stable', 'chrome', 'msedge'];

/** Finds the browser in `CHROME_BIN`, on the PATH, or the one that Playwright has installed. */
export function findChromium(): string | undefined {
  const onPath = (process.env['PATH'] ?? '').split(delimiter).flatMap((folder) => names.map((name) => join(folder, name)));
  // A `CHROME_BIN` that is unset or can't be executed is passed over, and the next candidate is
  // tried.
  return [process.env['CHROME_BIN'], ...onPath, chromium.executablePath()].find((file) => file && isProgram(file));
}

function isProgram(file: string): boolean {
  try {
    accessSync(file, constants.X_OK);
    return true;
  } catch {
    return false;
  }
}

/** Finds a Chromium or installs one: the system's package as root on Debian, otherwise Playwright's own. */
export async function needChromium(): Promise<string> {
  const present = findChromium();
  if (present) return present;
  console.log('No Chromium is found on PATH or in CHROME_BIN, so one is being installed…');
  // `getuid` doesn't exist on Windows, hence the optional call.
  if (process.getuid?.() === 0 && existsSync('/usr/bin/apt-get')) {
    const quiet = { DEBIAN_FRONTEND: 'noninteractive' };
    await run(['apt-get', 'update'], quiet);
    await run(['apt-get', 'install', '-y', '--no-install-recommends', 'chromium'], quiet);
  }
  // Also the second chance when the system's package couldn't be installed.
  if (!findChromium()) await run(program('playwright', 'install', 'chromium'));
  const installed = findChromium();
  if (!installed)
    throw new Error('The journeys need a Chromium, and none can be installed here. Install one, or name it in CHROME_BIN.');
  return installed;
}
