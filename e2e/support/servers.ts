import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { join } from 'node:path';
import { createInterface } from 'node:readline';
import { localSettings } from '../../backend/local-settings.ts';
import { serveApp, type AppServer } from '../../tools/build/app-server.ts';

export type BuildName = 'ostrel' | 'full' | 'demo';

/** A backend of its own process, on a free port. */
export async function startBackend(): Promise<{ url: string; stop: () => void }> {
  const server = join(import.meta.dirname, '../../backend/server.ts');
  const child = spawn(process.execPath, [server], { env: { ...process.env, PORT: '0' }, stdio: ['ignore', 'pipe', 'inherit'] });
  const stop = () => void child.kill();
  process.once('exit', stop);
  const [line] = (await once(createInterface(child.stdout), 'line')) as [string];
  return { url: line.replace('Backend: ', ''), stop };
}

/** Serves one of the production builds, with the service worker at hand. */
export function startApp(name: BuildName, backendUrl: string): Promise<AppServer> {
  const builds = JSON.parse(process.env['APP_BUILDS'] ?? '{}') as Record<BuildName, string>;
  return serveApp(builds[name], { ...localSettings(backendUrl, name === 'full' ? name : 'ostrel'), serviceWorker: true });
}
