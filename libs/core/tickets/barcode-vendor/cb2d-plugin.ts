import type { Cb2dBarcode } from './cb2d-scheme';

export interface Cb2dEnrolment {
  /** "OK" if the phone has received a key. */
  statusCode: string;
  errorLabel?: string;
  errorDescription?: string;
  deviceId?: string;
  dynamicPublicKey?: string;
  /** The device id, signed with the phone's key. */
  deviceIdSigned?: string;
  /** Milliseconds since 1970. */
  keyExpirationDate?: number;
}

/** The vendor's plugin, which holds the phone's key. */
export interface Cb2dPlugin {
  /** "ENROLLED" if the phone has a key. Any other code means that it has none. */
  initialize(): Promise<{ statusCode: string }>;
  enroll(): Promise<Cb2dEnrolment>;
  unenroll(): Promise<void>;
  generate(ticket: { appId: string; staticData: string }): Promise<Cb2dBarcode>;
}
