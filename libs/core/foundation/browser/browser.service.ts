import { DOCUMENT, inject, Service } from '@angular/core';
import { DeviceService } from '../device/device.service';
import { isOpenable } from './outside-link';

/** The one way out of the app: every address from outside is opened here. */
@Service()
export class BrowserService {
  private readonly window = inject(DOCUMENT).defaultView;
  private readonly device = inject(DeviceService);

  /** Opens the address in the system browser; false when it is refused. */
  open(address: string | null | undefined): boolean {
    if (!address || !isOpenable(address)) return false;
    if (this.device.isNative) this.window?.open(address, '_system', 'location=yes');
    else this.window?.open(address, '_blank', 'noopener');
    return true;
  }
}
