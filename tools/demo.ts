import { localSettings } from '../backend/local-settings.ts';
import { startBackend } from '../backend/server.ts';
import { keepPageWritten } from './build/settings.ts';
import { copyWorkers } from './build/workers.ts';
import { endAll, start } from './run/children.ts';
import { program } from './run/programs.ts';

/**
 * Serves the page that shows the shared components, with a backend of its own. Options such as `--port N` are passed to `ng
 * serve`.
 */
const { url } = await startBackend();
keepPageWritten('.angular/demo.html', localSettings(url));
copyWorkers();
const serve = start(program('ng', 'serve', '--configuration', 'demo', ...process.argv.slice(2)), { stdio: 'inherit' });
serve.once('close', (code) => void endAll(code ?? 0));
