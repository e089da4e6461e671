import { copyFileSync, mkdirSync, renameSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root } from '../run/programs.ts';

const workers = {
  'service-worker.js': 'src/service-worker.js',
  'maplibre/maplibre-gl-worker.js': 'node_modules/maplibre-gl/dist/maplibre-gl-worker.mjs',
  'pdfjs/pdf.worker.min.js': 'node_modules/pdfjs-dist/build/pdf.worker.min.mjs',
};

/**
 * Copies the workers of the app and of two libraries, so that they are served as files. They are renamed to ".js": some web
 * servers don't know ".mjs" as a script, and browsers then refuse it.
 */
export function copyWorkers(): void {
  for (const [address, source] of Object.entries(workers)) {
    const target = join(root, '.angular/workers', address);
    mkdirSync(dirname(target), { recursive: true });
    // Replaces the file in one step, since another build may be reading it.
    copyFileSync(join(root, source), `${target}.${process.pid}`);
    renameSync(`${target}.${process.pid}`, target);
  }
}
