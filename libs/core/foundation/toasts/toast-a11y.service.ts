import { DOCUMENT, inject, Service } from '@angular/core';
import { ToastController } from '@ionic/angular/toast-controller';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';

type ToastOptions = NonNullable<Parameters<ToastController['create']>[0]>;

/**
 * Shows Ionic's own toasts to passengers with a screen reader: these toasts take the focus, and can give it back. Kept for future
 * editions; none uses it.
 */
@Service()
export class ToastA11yService {
  private readonly toasts = inject(ToastController);
  private readonly device = inject(DeviceService);
  private readonly document = inject(DOCUMENT);

  async presentToast(options: ToastOptions): Promise<void> {
    const toast = await this.toasts.create({ ...options, id: 'toast', htmlAttributes: { role: 'alert' } });
    toast.addEventListener('ionToastWillPresent', () => this.focusOn(toast), { once: true });
    await toast.present();
  }

  /** The control that has the focus. Android reports the component around the control instead. */
  getActiveElement(): ChildNode | null {
    const active = this.document.activeElement;
    const isAndroid = this.device.getPlatformDevice() === PlatformEnum.ANDROID;
    return (isAndroid && active?.shadowRoot?.firstChild) || active;
  }

  focusOn(element: HTMLElement): void {
    setTimeout(() => {
      element.setAttribute('tabindex', '0');
      element.focus();
    });
  }
}
