import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { localSettings } from '../../backend/local-settings.ts';
import { buildApp } from '../../tools/build/app-build.ts';
import { serveApp, type AppServer } from '../../tools/build/app-server.ts';

export type EditionName = 'ostrel' | 'full';
export type BuildName = EditionName | 'demo';

/** Starts a backend in a process of its own, on a free port. `options` are passed to Node. */
export async function startBackend(options: string[] = []): Promise<{ url: string; stop: () => void }> {
  const server = join(import.meta.dirname, '../../backend/server.ts');
  const child = spawn(process.execPath, [...options, server], {
    env: { ...process.env, PORT: '0' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  const stop = () => void child.kill();
  process.once('exit', stop);
  const [line] = (await once(createInterface(child.stdout), 'line')) as [string];
  return { url: line.replace('Backend: ', ''), stop };
}

/** Serves a production build with its service worker. Builds the app unless there is a build of the same sources. */
export async function startApp(name: BuildName, backendUrl: string): Promise<AppServer> {
  const settings = localSettings(backendUrl, name === 'demo' ? 'ostrel' : name);
  return serveApp(await buildApp(name), { ...settings, serviceWorker: true });
}
