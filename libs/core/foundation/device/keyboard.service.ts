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

  /** Calls the listener when a phone's keyboard opens or closes. Returns a function that ends this. */
  follow(listener: (isShown: boolean) => void): () => void {
    if (!this.device.isNative) return () => undefined;
    const listeners = [
      Keyboard.addListener('keyboardWillShow', () => listener(true)),
      Keyboard.addListener('keyboardWillHide', () => listener(false)),
    ];
    for (const added of listeners) added.catch((error: unknown) => console.error(error));
    return () => listeners.forEach((added) => void added.then((handle) => handle.remove()));
  }

  /** Shows or hides the bar above an iPhone's keyboard, with its "done" and arrow keys. */
  showAccessoryBar(isVisible: boolean): void {
    if (this.isIos) void Keyboard.setAccessoryBarVisible({ isVisible });
  }
}
