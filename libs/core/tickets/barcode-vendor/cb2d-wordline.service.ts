/*
 * Draws barcodes through a native plugin and keeps the phone's key in step with the operator. A
 * refused barcode leads to an enrolment, which creates a key in the plugin and registers it with
 * the operator, and then to a second drawing. Expected failures come back as values, and undefined
 * stands for success.
 */
import { inject, Service } from '@angular/core';
import { registerPlugin } from '@capacitor/core';
import { EnrollmentFetchService } from '@core/api/enrollment/enrollment-fetch.service';
import { inTurn } from '@core/foundation/loading/in-turn';
import type { Cb2dEnrolment, Cb2dPlugin } from './cb2d-plugin';
import { type Cb2dBarcode, Cb2dErrorCode, type Cb2dFailure, type Cb2dScheme } from './cb2d-scheme';

/**
 * The web version is imported only when the plugin is used in a browser.
 */
const CB2DWordline = registerPlugin<Cb2dPlugin>('CB2DWordline', {
  web: () => import('./cb2d-web').then(({ Cb2dWeb }) => new Cb2dWeb()),
});

const PREFIX = '[CB2D Wordline]';
const fail = (message: string): Cb2dFailure => ({ error: Cb2dErrorCode.UNKNOWN_ERROR, message: `${PREFIX} ${message}` });

/** Returns the gateway's own errors as JSON, and any other error as text. */
const describe = (error: unknown) => (error instanceof Error && 'errors' in error ? JSON.stringify(error.errors) : String(error));

/** The built-in scheme, which service modules choose by its name "wordline". */
@Service()
export class Cb2dWordlineService implements Cb2dScheme {
  private readonly enrollments = inject(EnrollmentFetchService);
  /** Runs enrolments one after another, so that several tickets on one screen enrol the phone only once. */
  private readonly takeTurn = inTurn();

  async getState(): Promise<string> {
    return (await CB2DWordline.initialize()).statusCode;
  }

  enroll(serviceId: string): Promise<Cb2dFailure | undefined> {
    return this.takeTurn(async () => {
      // Read inside the turn: of two calls at once, the second sees the key made by the first and
      // stops here. Read before the turn, both would find the phone without a key.
      if ((await this.getState()) === 'ENROLLED') return undefined;
      const device = await CB2DWordline.enroll();
      if (device.statusCode === 'OK') return this.register(device, serviceId);
      return fail(`Internal enrollment fail. [${device.errorLabel}] ${device.errorDescription}`);
    });
  }

  unenroll(): Promise<void> {
    return CB2DWordline.unenroll();
  }

  async generateQRCode(appId: string, staticData: string): Promise<Cb2dBarcode> {
    const barcode = await CB2DWordline.generate({ appId, staticData });
    if (barcode.statusCode === 'UNKNOWN_ERROR') console.warn(`${PREFIX} Fail to generate QRCode with UNKNOWN_ERROR.`);
    if (['NOT_ENROLLED', 'DYN_KEY_EXPIRED'].includes(barcode.statusCode))
      console.warn(`${PREFIX} Fail to generate QRCode because the enrollment is invalid.`);
    // Returned whatever its code is, so callers must check the code before they use the picture.
    return barcode;
  }

  async generateQRCodeWithEnrollRetry(appId: string, staticData: string, serviceId: string): Promise<Cb2dBarcode | Cb2dFailure> {
    const barcode = await this.generateQRCode(appId, staticData);
    if (barcode.statusCode === 'OK') return barcode;
    // A failure to enrol is returned as it is. Otherwise the second barcode is the answer, even if
    // it is refused too, so there is no endless loop.
    return (await this.enroll(serviceId)) ?? this.generateQRCode(appId, staticData);
  }

  /** Tells the operator the phone's new key. If that fails, the phone drops the key, which is then of no use. */
  private async register(device: Cb2dEnrolment, service: string): Promise<Cb2dFailure | undefined> {
    const { deviceId = '', dynamicPublicKey: deviceKey = '', deviceIdSigned: signature = '', keyExpirationDate = 0 } = device;
    // The plugin gives milliseconds, the request takes ISO text. A missing date counts as 0 and
    // becomes 1970-01-01T00:00:00.000Z.
    const deviceKeyExpiration = new Date(keyExpirationDate).toISOString();
    // An answer without an enrolment counts as a failure, although the request succeeded. The
    // second handler turns a rejected request into a failure value too.
    const failure = await this.enrollments.enroll({ deviceId, deviceKey, deviceKeyExpiration, signature, service }).then(
      ({ data }) => (data?.enrollment?.enrollment ? undefined : fail('Back respond with errors')),
      (error: unknown) => fail(`Server respond with errors ${describe(error)}`),
    );
    // Not awaited, so the caller gets the reason at once, and the key may be there for a moment
    // longer.
    if (failure) this.unenroll().catch((error: unknown) => console.error(error));
    return failure;
  }
}
