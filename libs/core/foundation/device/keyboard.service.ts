import { inject, Service } from '@angular/core';
import { Keyboard } from '@capacitor/keyboard';
import { DeviceService } from './device.service';
import { PlatformEnum } from './platform';

@Service()
export class KeyboardService {
  private readonly device = inject(DeviceService);
  private readonly isIos = this.device.getPlatformDevice() === PlatformEnum.IOS;

  hide(): void {
    if (this.device.isNative) void Keyboard.hide();
  }

  /** The bar above an iPhone's keyboard, with its "done" and arrow keys. */
  showAccessoryBar(isVisible: boolean): void {
    if (this.isIos) void Keyboard.setAccessoryBarVisible({ isVisible });
  }
}
