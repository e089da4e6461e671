import { inject, Service } from '@angular/core';
import { ScreenBrightness } from '@capacitor-community/screen-brightness';
import { DeviceService } from './device.service';

/** Makes a code readable in the sun. */
@Service()
export class BrightnessService {
  private readonly isNative = inject(DeviceService).isNative;

  /** Makes the screen as bright as it can be. The returned function brings the former brightness back. */
  raise(): () => Promise<void> {
    if (!this.isNative) return () => Promise.resolve();
    const former = this.setFull().catch((error: unknown) => {
      console.error('Erreur lors du réglage de la luminosité :', error);
      return undefined;
    });
    return async () => {
      const brightness = await former;
      if (brightness === undefined) return;
      await ScreenBrightness.setBrightness({ brightness }).catch((error: unknown) =>
        console.error("Erreur lors de la restauration de la luminosité d'origine :", error),
      );
    };
  }

  private async setFull(): Promise<number> {
    const { brightness } = await ScreenBrightness.getBrightness();
    await ScreenBrightness.setBrightness({ brightness: 1 });
    return brightness;
  }
}
