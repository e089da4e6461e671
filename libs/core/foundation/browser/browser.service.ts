import { DOCUMENT, inject, Service } from '@angular/core';
import { DeviceService } from '@core/foundation/device/device.service';
import { isOpenable } from './outside-link';

/** A hasty second tap doesn't mean a second page. */
const DOUBLE_TAP_MS = 700;

/** The one way out of the app: every address from outside is opened here. */
@Service()
export class BrowserService {
  private readonly window = inject(DOCUMENT).defaultView;
  private readonly device = inject(DeviceService);
  private last = { address: '', at: 0 };

  /** Opens the address in the system browser; false when it is refused. */
  open(address: string | null | undefined): boolean {
    if (!address || !isOpenable(address)) return false;
    const { last } = this;
    this.last = { address, at: Date.now() };
    if (last.address === address && this.last.at - last.at < DOUBLE_TAP_MS) return true;
    if (this.device.isNative) this.window?.open(address, '_system', 'location=yes');
    else this.window?.open(address, '_blank', 'noopener');
    return true;
  }
}
