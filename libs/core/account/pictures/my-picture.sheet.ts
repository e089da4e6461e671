/*
 * Defines the cropping sheet and its inputs; the component's code is imported only when the loader
 * function runs.
 */
import { sheet } from '@core/foundation/modals/sheet';
import type { CaptureType } from './document-capture-type';

/**
 * Pass `changePicture` with PROFILE_PICTURE and `addDocument` with any other type: without the
 * matching function, the component closes and sends nothing.
 */
interface Given {
  type: CaptureType;
  file: File;
  changePicture?: (picture: string) => Promise<unknown>;
  addDocument?: (picture: string, type: CaptureType) => Promise<unknown>;
}

export const MY_PICTURE = sheet<Given>(async () => (await import('./my-picture.component')).MyPictureComponent, {
  cssClass: 'modal modal-picture',
});
