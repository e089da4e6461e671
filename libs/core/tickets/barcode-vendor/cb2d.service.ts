import { inject, Service } from '@angular/core';
import { App } from '@capacitor/app';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { type Cb2dBarcode, Cb2dError, Cb2dErrorCode, type Cb2dFailure, type Cb2dScheme } from './cb2d-scheme';
import { Cb2dWordlineService } from './cb2d-wordline.service';

/** Draws barcodes for the service modules whose tickets need one that is made on the phone. */
@Service()
export class Cb2dService {
  private readonly modules = inject(SharedComponentService);
  private readonly cb2dWordline = inject(Cb2dWordlineService);

  constructor() {
    console.log(`[CB2D Wordline] Service ${this.checkServiceStatus() ? 'ENABLED' : 'DISABLED'}`);
  }

  checkServiceStatus(): boolean {
    return this.getSchemes().length > 0;
  }

  /** Kept for future editions; none uses it. */
  async getState(): Promise<string[]> {
    return Promise.all(this.getEnabledSchemes().map((scheme) => scheme.getState()));
  }

  /** Enrols the phone with the scheme of each module. Where that fails, the entry says why. */
  async enroll(serviceId: string): Promise<(Cb2dFailure | undefined)[]> {
    return Promise.all(this.getEnabledSchemes().map((scheme) => scheme.enroll(serviceId)));
  }

  async unenroll(): Promise<void[]> {
    return Promise.all(this.getEnabledSchemes().map((scheme) => scheme.unenroll()));
  }

  /** Kept for future editions; none uses it. */
  async generateQRCode(staticData: string): Promise<Cb2dBarcode> {
    const [scheme] = this.getEnabledSchemes();
    return scheme.generateQRCode(await this.getAppId(), staticData);
  }

  async generateQRCodeWithEnrollRetry(staticData: string, serviceId: string): Promise<Cb2dBarcode | Cb2dFailure> {
    const [scheme] = this.getEnabledSchemes();
    return scheme.generateQRCodeWithEnrollRetry(await this.getAppId(), staticData, serviceId);
  }

  /** Returns the app's id, or a fixed one in a browser, where `getInfo` rejects. */
  private getAppId(): Promise<string> {
    return App.getInfo().then(
      ({ id }) => id,
      () => 'com.quenvo.web',
    );
  }

  private getSchemes(): Cb2dScheme[] {
    return this.modules
      .getSharedComponentConfigs()
      .flatMap(({ CB2DService: scheme }) => (scheme === 'wordline' ? this.cb2dWordline : (scheme ?? [])));
  }

  private getEnabledSchemes(): Cb2dScheme[] {
    const schemes = this.getSchemes();
    if (schemes.length) return schemes;
    throw new Cb2dError(Cb2dErrorCode.SERVICE_NOT_ENABLED, '[CB2D Wordline] is not enabled in env file');
  }
}
