import { inject, Service } from '@angular/core';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import { renewOldPage } from './renew-page';

/** Tells the passenger why a tap leads nowhere: the file of its page or sheet can't be had. */
@Service()
export class LostFileService {
  private readonly toaster = inject(ToasterService);

  async tell(): Promise<void> {
    if (!(await renewOldPage())) this.toaster.enabled({ content: 'other.pageNotLoaded' });
  }
}
