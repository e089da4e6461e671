import { Service } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import type { Cb2dScheme } from './cb2d-scheme';

const CB2DWordline = registerPlugin<Cb2dScheme>('CB2DWordline', {
  web: () => import('./cb2d-web').then(({ Cb2dWeb }) => new Cb2dWeb()),
});

/** The built-in vendor. */
@Service()
export class Cb2dWordlineService implements Cb2dScheme {
  unenroll(): Promise<void> {
    return CB2DWordline.unenroll();
  }
}
