import type { Cb2dScheme } from './cb2d-scheme';

const ENROLMENT = 'CB2D_WORDLINE_STORAGE_KEY';

/** Stands in for the vendor's plugin in a browser. */
export class Cb2dWeb implements Cb2dScheme {
  async unenroll(): Promise<void> {
    console.log('[CB2D Native Plugin] unenroll: Mocked response');
    localStorage.setItem(ENROLMENT, JSON.stringify({ enrolled: false }));
  }
}
