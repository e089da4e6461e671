import { spawn, spawnSync, type ChildProcess, type SpawnOptions } from 'node:child_process';
import { root } from './programs.ts';

const running = new Set<ChildProcess>();

/** Starts a program in a process group of its own. It ends when this process ends, whatever the reason. */
export function start([command, ...args]: string[], options: SpawnOptions = {}): ChildProcess {
  const child = spawn(command as string, args, { cwd: root, detached: process.platform !== 'win32', ...options });
  running.add(child);
  child.once('close', () => running.delete(child));
  return child;
}

export interface Outcome {
  code: number;
  output: string;
}

/** Runs a program and returns its exit code and output. */
export function run(command: string[], env: NodeJS.ProcessEnv = {}): Promise<Outcome> {
  const child = start(command, { stdio: ['ignore', 'pipe', 'pipe'], env: { ...process.env, ...env } });
  const chunks: Buffer[] = [];
  child.stdout?.on('data', (chunk: Buffer) => chunks.push(chunk));
  child.stderr?.on('data', (chunk: Buffer) => chunks.push(chunk));
  return new Promise((done, failed) => {
    child.once('error', failed);
    child.once('close', (code) => done({ code: code ?? 1, output: Buffer.concat(chunks).toString() }));
  });
}

export function end(child: ChildProcess, signal: NodeJS.Signals = 'SIGTERM'): void {
  if (!child.pid) return;
  try {
    if (process.platform === 'win32') spawnSync('taskkill', ['/pid', String(child.pid), '/T', '/F']);
    else process.kill(-child.pid, signal);
  } catch {
    // The group has already ended.
  }
}

/** Whether this process is about to end, so that the end of its children is expected. */
export let ending = false;

/** Ends all started programs, then this process. Programs that are still running after three seconds are killed. */
export async function endAll(exitCode: number): Promise<never> {
  ending = true;
  const groups = [...running];
  const allGone = Promise.all(groups.map((child) => new Promise((gone) => child.once('close', gone))));
  groups.forEach((child) => end(child));
  await Promise.race([allGone, new Promise((late) => setTimeout(late, 3000))]);
  groups.forEach((child) => end(child, 'SIGKILL'));
  process.exit(exitCode);
}

for (const [signal, code] of [
  ['SIGINT', 130],
  ['SIGTERM', 143],
  ['SIGHUP', 129],
] as const) {
  process.on(signal, () => void endAll(code));
}
process.on('exit', () => running.forEach((child) => end(child, 'SIGKILL')));

/** Id of the parent process. When npm is killed, it doesn't tell this script: only the parent's id changes. */
const parent = process.ppid;
if (process.env['npm_lifecycle_event']) {
  setInterval(() => process.ppid !== parent && !ending && void endAll(1), 1000).unref();
}
