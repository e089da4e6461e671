/*
 * Provides one SVG upload, owned by `certified`, in the shape of posted files.
 */
import { PORTRAIT } from './portrait.ts';
import type { Upload } from './uploads.routes.ts';

export const PORTRAIT_OF_CERTIFIED: Upload = {
  name: 'portrait-of-certified.svg',
  owner: 'certified',
  type: 'image/svg+xml',
  content: Buffer.from(PORTRAIT),
};
