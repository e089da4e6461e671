export enum Cb2dErrorCode {
  SERVICE_NOT_ENABLED = 'SERVICE_NOT_ENABLED',
  REQUIRE_ENROLLMENT = 'REQUIRE_ENROLLMENT',
  UNKNOWN_ERROR = 'UNKNOWN_ERROR',
}

export interface Cb2dFailure {
  error: Cb2dErrorCode;
  message: string;
}

/** What the vendor's drawing answers. */
export interface Cb2dBarcode {
  /** "OK", or "NOT_ENROLLED", "DYN_KEY_EXPIRED" and others. */
  statusCode: string;
  /** A PNG picture in base64. */
  bitmap?: string;
}

/** What draws the 2D barcode of an outside operator's tickets with a key that stays on the phone. */
export interface Cb2dScheme {
  getState(): Promise<string>;
  /** Makes the phone's key known to the operator; a phone that is known already stays so. */
  enroll(serviceId: string): Promise<Cb2dFailure | undefined>;
  unenroll(): Promise<void>;
  generateQRCode(appId: string, staticData: string): Promise<Cb2dBarcode>;
  /** When the drawing is refused, the phone enrols once more before the last try. */
  generateQRCodeWithEnrollRetry(appId: string, staticData: string, serviceId: string): Promise<Cb2dBarcode | Cb2dFailure>;
}

export class Cb2dError extends Error implements Cb2dFailure {
  constructor(
    readonly error: Cb2dErrorCode,
    message: string,
  ) {
    super(message);
  }
}
