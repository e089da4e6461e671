import { inject, Service } from '@angular/core';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { renewOldPage } from './renew-page';

/**
 * Tells the passenger that the file of a page or sheet couldn't be loaded, so that a tap has no effect. If the reason is an
 * update on the server, reloads the app instead.
 */
@Service()
export class LostFileService {
  private readonly toaster = inject(ToasterService);

  async tell(): Promise<void> {
    if (!(await renewOldPage())) this.toaster.enabled({ content: 'other.pageNotLoaded' });
  }
}
