import { DOCUMENT, inject, Service } from '@angular/core';
import { DeviceService } from '@core/foundation/device/device.service';
import { isOlderThan } from '@core/foundation/language/is-older-than';
import { isOpenable } from './outside-link';

/** A second tap on the same link within this time opens no second page. */
const DOUBLE_TAP_MS = 700;

/** Opens everything outside of the app: web pages, phone numbers and other apps. */
@Service()
export class BrowserService {
  private readonly window = inject(DOCUMENT).defaultView;
  private readonly device = inject(DeviceService);
  private last = { address: '', at: 0 };

  /** Opens the address in the system browser. False if it is refused, as an address that contains a script is. */
  open(address: string | null | undefined): boolean {
    if (!address || !isOpenable(address)) return false;
    const isSecondTap = this.last.address === address && !isOlderThan(this.last.at, DOUBLE_TAP_MS);
    this.last = { address, at: Date.now() };
    if (isSecondTap) return true;
    if (this.device.isNative) this.window?.open(address, '_system', 'location=yes');
    else this.window?.open(address, '_blank', 'noopener');
    return true;
  }
}
