import { copyFileSync, mkdirSync, renameSync } from 'node:fs';
import { dirname, join } from 'node:path';
import { root } from '../run/programs.ts';

const workers = {
  'maplibre/maplibre-gl-worker.js': 'maplibre-gl/dist/maplibre-gl-worker.mjs',
  'pdfjs/pdf.worker.min.js': 'pdfjs-dist/build/pdf.worker.min.mjs',
};

/**
 * Two libraries start workers, which the app serves as files. They get an ending that every web server knows for a script:
 * of another type the browser runs none.
 */
export function copyWorkers(): void {
  for (const [address, source] of Object.entries(workers)) {
    const target = join(root, '.angular/workers', address);
    mkdirSync(dirname(target), { recursive: true });
    // At once, since another build may be reading it.
    copyFileSync(join(root, 'node_modules', source), `${target}.${process.pid}`);
    renameSync(`${target}.${process.pid}`, target);
  }
}
