export enum Cb2dErrorCode {
  SERVICE_NOT_ENABLED = 'SERVICE_NOT_ENABLED',
  REQUIRE_ENROLLMENT = 'REQUIRE_ENROLLMENT',
  UNKNOWN_ERROR = 'UNKNOWN_ERROR',
}

export interface Cb2dFailure {
  error: Cb2dErrorCode;
  message: string;
}

/** The vendor's answer to a request for a barcode. */
export interface Cb2dBarcode {
  /** "OK", or "NOT_ENROLLED", "DYN_KEY_EXPIRED" and others. */
  statusCode: string;
  /** A PNG picture in base64. */
  bitmap?: string;
}

/** Draws the 2D barcodes of an outside operator's tickets, with a key that stays on the phone. */
export interface Cb2dScheme {
  getState(): Promise<string>;
  /** Gives the phone a key and makes it known to the operator. Does nothing if the phone has one already. */
  enroll(serviceId: string): Promise<Cb2dFailure | undefined>;
  unenroll(): Promise<void>;
  generateQRCode(appId: string, staticData: string): Promise<Cb2dBarcode>;
  /** If the barcode can't be drawn, enrols the phone and tries once more. */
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
