import { inject, Service } from '@angular/core';
import { DeveloperModeService } from '@core/shell/developer/developer-mode.service';

/** Keeps passengers out of the staff's own page, by a link too. */
@Service()
export class DeveloperGuard {
  private readonly developerMode = inject(DeveloperModeService);

  canActivate(): Promise<boolean> {
    return this.developerMode.isOn();
  }
}
