import { inject, Service } from '@angular/core';
import { ScreenBrightness } from '@capacitor-community/screen-brightness';
import { DeviceService } from './device.service';

/** Brightens the screen while a code is shown, so that it can be read in the sun. */
@Service()
export class BrightnessService {
  private readonly isNative = inject(DeviceService).isNative;

  /** Sets the full brightness. The returned function restores the former one. */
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
