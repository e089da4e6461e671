/*
 * Starts the backend and the app's development server as child processes, waits until both answer,
 * and prints their addresses and the test accounts. Ports are checked and the settings written
 * before anything is started. After `main` has returned, the two children keep this process alive,
 * and `watchOver` ends everything when one of them stops.
 */
import { connect } from 'node:net';
import { setTimeout as sleep } from 'node:timers/promises';
import { parseArgs } from 'node:util';
import { PASSWORD } from '../backend/accounts/accounts.seed.ts';
import { localSettings } from '../backend/local-settings.ts';
import { seedState } from '../backend/state.ts';
import { CENTRE, TOWN } from '../backend/town/ground.ts';
import { editions } from './build/app-build.ts';
import { keepPageWritten } from './build/settings.ts';
import { copyWorkers } from './build/workers.ts';
import { endAll, ending, start } from './run/children.ts';
import { program } from './run/programs.ts';

const help = `Starts the app and its backend, and tells where they are

  npm start                      the edition "ostrel" on port 4200, its backend on port 4300
  npm start -- --edition NAME    another edition: ${editions.join(', ')}
  npm start -- --port N          another port for the app
  npm start -- --backend-port N  another port for the backend`;

const options = {
  edition: { type: 'string', default: 'ostrel' },
  port: { type: 'string', default: '4200' },
  'backend-port': { type: 'string', default: '4300' },
  help: { type: 'boolean', short: 'h' },
} as const;

async function main(): Promise<void> {
  const { values } = parseArgs({ options });
  if (values.help) return console.log(help);
  const { edition, port, 'backend-port': backendPort } = values;
  if (!editions.includes(edition)) throw new Error(`There is no edition "${edition}", only ${editions.join(' and ')}.`);
  // Both checks come before the first file is written, so a refused start leaves nothing changed.
  await refuseTaken(backendPort, 'backend-port');
  await refuseTaken(port, 'port');

  const backendUrl = `http://localhost:${backendPort}`;
  // Hands the backend's address to the app's page, so it has to happen before `ng serve` starts.
  keepPageWritten('.angular/index.html', localSettings(backendUrl, edition), edition);
  copyWorkers();
  // Only "ostrel" has a configuration with another name than its own.
  const configuration = edition === 'ostrel' ? 'development' : edition;
  watchOver('backend', [process.execPath, 'backend/server.ts'], { PORT: backendPort });
  // Node leaves undefined values out of a child's environment, so a `PORT` set in the shell
  // doesn't reach the app's server.
  watchOver('app', program('ng', 'serve', '--configuration', configuration, '--port', port), { PORT: undefined });

  const url = `http://localhost:${port}/`;
  await Promise.all([answers(`${backendUrl}/control/log`), answers(url)]);
  // `CENTRE` holds the longitude first. It is copied because `reverse` works in place and would
  // turn the shared array around.
  const [latitude, longitude] = [...CENTRE].reverse();
  console.log(`
  The app:      ${url}
  Its backend:  ${backendUrl}
  Password:     ${PASSWORD}

${listAccounts()}

  The town of ${TOWN.name} lies at ${latitude}, ${longitude}. Elsewhere the app finds no stop around: let Chromium's developer tools
  put the browser there (More tools, Sensors, Location), or refuse the position.

  Ctrl-C ends both.
`);
}

/** Lists the test accounts and what each is good for. Those without a purpose of their own share one line. */
function listAccounts(): string {
  const { accounts } = seedState();
  const told = accounts.filter(({ goodFor }) => goodFor).map(({ email, goodFor }) => [email, goodFor]);
  const others = accounts.filter(({ goodFor }) => !goodFor).map(({ email }) => email);
  // The first of the others stands for all of them: with five, the line shows one address and "and
  // 4 more".
  const lines = [...told, [others[0] ?? '', `and ${others.length - 1} more neighbours, who fill a community`]];
  // The longest address sets the width of the column, so that the purposes line up.
  const width = Math.max(...lines.map(([email = '']) => email.length));
  return lines.map(([email = '', goodFor]) => `  ${email.padEnd(width)}  ${goodFor}`).join('\n');
}

async function refuseTaken(port: string, option: string): Promise<void> {
  // `localhost` can mean either address, and a program may listen on just one. `Promise.any`
  // succeeds with the first connection and rejects only when both fail, which means that the port
  // is free.
  const taken = await Promise.any(['127.0.0.1', '::1'].map((host) => canConnect(Number(port), host))).catch(() => false);
  if (taken) throw new Error(`Port ${port} is taken. End what runs there, or choose another one: npm start -- --${option} N`);
}

const canConnect = (port: number, host: string): Promise<true> =>
  new Promise((yes, no) => {
    // The connection is closed at once, as it only serves to show that something listens.
    const socket = connect(port, host, () => {
      socket.destroy();
      yes(true);
    }).once('error', no);
  });

/** Starts the app or the backend. If one of them stops, both end. */
function watchOver(name: string, command: string[], env: NodeJS.ProcessEnv): void {
  const child = start(command, { stdio: ['ignore', 'inherit', 'inherit'], env: { ...process.env, ...env } });
  child.once('close', (code) => {
    // During `endAll` the children are expected to close. Without this check, that would be
    // reported as a failure and start `endAll` again.
    if (ending) return;
    console.error(`The ${name} has stopped (exit code ${code}), so everything ends here.`);
    void endAll(1);
  });
}

/**
 * Asks every 200 ms until the status is a success; a refused connection and an error status both
 * mean "not yet". There is no time limit, but a child that stops ends the wait through
 * `watchOver`.
 */
async function answers(url: string): Promise<void> {
  while (
    !(await fetch(url).then(
      ({ ok }) => ok,
      () => false,
    ))
  )
    await sleep(200);
}

main().catch((error: Error) => {
  console.error(error.message);
  return endAll(1);
});
