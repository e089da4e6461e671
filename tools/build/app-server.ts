import { readdirSync, readFileSync } from 'node:fs';
import { createServer } from 'node:http';
import type { AddressInfo } from 'node:net';
import { extname, join, relative } from 'node:path';
import { gzipSync } from 'node:zlib';
import { securityPolicy } from './security-policy.ts';
import { withPageHash, withSettings } from './settings.ts';
import type { Settings } from './settings-of.ts';

const types: Record<string, string> = {
  '.css': 'text/css',
  '.html': 'text/html; charset=utf-8',
  '.jpg': 'image/jpeg',
  '.js': 'text/javascript',
  '.json': 'application/json',
  '.png': 'image/png',
  '.svg': 'image/svg+xml',
  '.webp': 'image/webp',
  '.woff2': 'font/woff2',
};
/** Files whose name contains a hash of their content, so that browsers can keep them for ever. */
export const namedByContent = /^\/(chunk|main|styles)-.+\.(js|css)$/;

export interface AppServer {
  url: string;
  close: () => void;
}

/** Serves a production build with these settings, from memory. Addresses without a file get the app's page. */
export async function serveApp(folder: string, settings: Settings): Promise<AppServer> {
  const bodyOf = readOnce(folder, settings);
  const policy = securityPolicy(settings);
  const server = createServer(({ url = '/' }, answer) => {
    const path = url.replace(/[?#].*/, '');
    const type = types[extname(path)];
    const body = bodyOf(path) ?? (type ? undefined : bodyOf('/index.html'));
    if (!body) return answer.writeHead(404).end();
    return answer
      .writeHead(200, {
        'content-type': type ?? types['.html'],
        'content-encoding': 'gzip',
        'content-security-policy': policy,
        'cache-control': namedByContent.test(path) ? 'max-age=31536000, immutable' : 'no-cache',
      })
      .end(body);
  });
  await new Promise<void>((ready, failed) => server.once('error', failed).listen(0, '127.0.0.1', ready));
  return {
    url: `http://localhost:${(server.address() as AddressInfo).port}`,
    close: () => {
      server.close();
      server.closeAllConnections();
    },
  };
}

/**
 * Returns a function that reads a file of the build and compresses it once. Page and service worker list contain the settings.
 */
function readOnce(folder: string, settings: Settings): (path: string) => Buffer | undefined {
  const entries = readdirSync(folder, { recursive: true, withFileTypes: true }).filter((entry) => entry.isFile());
  const files = new Map(
    entries.map(({ parentPath, name }) => {
      const file = join(parentPath, name);
      return [`/${relative(folder, file).replaceAll('\\', '/')}`, file];
    }),
  );
  const page = withSettings(readFileSync(join(folder, 'index.html'), 'utf8'), settings);
  const bodies = new Map([['/index.html', gzipSync(page)]]);
  const workerList = files.get('/ngsw.json');
  if (workerList) bodies.set('/ngsw.json', gzipSync(withPageHash(readFileSync(workerList, 'utf8'), page)));

  return (path) => {
    const file = files.get(path);
    if (file && !bodies.has(path)) bodies.set(path, gzipSync(readFileSync(file)));
    return bodies.get(path);
  };
}
