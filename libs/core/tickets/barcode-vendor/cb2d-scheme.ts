/** What draws the 2D barcode of an outside operator's tickets with a key that stays on the phone. */
export interface Cb2dScheme {
  unenroll(): Promise<void>;
}

export enum Cb2dErrorCode {
  SERVICE_NOT_ENABLED = 'SERVICE_NOT_ENABLED',
}

export class Cb2dError extends Error {
  constructor(
    readonly error: Cb2dErrorCode,
    message: string,
  ) {
    super(message);
  }
}
