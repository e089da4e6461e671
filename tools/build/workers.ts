import { copyFileSync, mkdirSync, renameSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root } from '../run/programs.ts';

const workers = {
  'service-worker.js': 'src/service-worker.js',
  'maplibre/maplibre-gl-worker.js': 'node_modules/maplibre-gl/dist/maplibre-gl-worker.mjs',
  'pdfjs/pdf.worker.min.js': 'node_modules/pdfjs-dist/build/pdf.worker.min.mjs',
};

/**
 * The app's own worker, and those that two libraries start, are served as files. They get an ending that every web server
 * knows for a script: of another type the browser runs none.
 */
export function copyWorkers(): void {
  for (const [address, source] of Object.entries(workers)) {
    const target = join(root, '.angular/workers', address);
    mkdirSync(dirname(target), { recursive: true });
    // At once, since another build may be reading it.
    copyFileSync(join(root, source), `${target}.${process.pid}`);
    renameSync(`${target}.${process.pid}`, target);
  }
}
