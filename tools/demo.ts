import { spawn } from 'node:child_process';
import { mkdirSync, readFileSync, writeFileSync } from 'node:fs';
import { join } from 'node:path';
import { localSettings } from '../backend/local-settings.ts';
import { startBackend } from '../backend/server.ts';

/** Serves the page that shows the shared components, with a backend of its own; `--port N` and the like go to `ng serve`. */
const root = join(import.meta.dirname, '..');
const { url } = await startBackend();

const page = readFileSync(join(root, 'src/index.html'), 'utf8');
const settings = JSON.stringify(localSettings(url)).replaceAll('<', '\\u003c');
mkdirSync(join(root, '.angular'), { recursive: true });
const place = /(<script id="settings"[^>]*>)[^]*?(<\/script>)/;
writeFileSync(
  join(root, '.angular/demo.html'),
  page.replace(place, (_, start: string, end: string) => start + settings + end),
);

const ng = join(root, 'node_modules/@angular/cli/bin/ng.js');
const serve = spawn(process.execPath, [ng, 'serve', '--configuration', 'demo', ...process.argv.slice(2)], {
  cwd: root,
  stdio: 'inherit',
});
serve.once('close', (code) => process.exit(code ?? 0));
for (const signal of ['SIGINT', 'SIGTERM'] as const) process.once(signal, () => serve.kill(signal));
