import { inject, Service } from '@angular/core';
import { DeveloperModeService } from '@core/shell/developer/developer-mode.service';

/** Keeps passengers off the page for staff, which they could also open by a link. */
@Service()
export class DeveloperGuard {
  private readonly developerMode = inject(DeveloperModeService);

  canActivate(): Promise<boolean> {
    return this.developerMode.isOn();
  }
}
