import { inject, Service } from '@angular/core';
import { SharedComponentService } from '@core/foundation/service-modules/shared-component.service';
import { Cb2dError, Cb2dErrorCode, type Cb2dScheme } from './cb2d-scheme';
import { Cb2dWordlineService } from './cb2d-wordline.service';

/** Serves the service modules whose tickets carry a barcode drawn on the phone. */
@Service()
export class Cb2dService {
  private readonly modules = inject(SharedComponentService);
  private readonly wordline = inject(Cb2dWordlineService);

  checkServiceStatus(): boolean {
    return this.getSchemes().length > 0;
  }

  async unenroll(): Promise<void[]> {
    return Promise.all(this.getEnabledSchemes().map((scheme) => scheme.unenroll()));
  }

  private getSchemes(): Cb2dScheme[] {
    return this.modules
      .getSharedComponentConfigs()
      .flatMap(({ CB2DService: scheme }) => (scheme === 'wordline' ? this.wordline : (scheme ?? [])));
  }

  private getEnabledSchemes(): Cb2dScheme[] {
    const schemes = this.getSchemes();
    if (schemes.length) return schemes;
    throw new Cb2dError(Cb2dErrorCode.SERVICE_NOT_ENABLED, '[CB2D Wordline] is not enabled in env file');
  }
}
