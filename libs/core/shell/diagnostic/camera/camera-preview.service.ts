import { inject, Service } from '@angular/core';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import { inTurn } from '@core/foundation/loading/in-turn';

type Rectangle = Pick<DOMRect, 'x' | 'y' | 'width' | 'height'>;

/** Shows the picture of the phone's rear camera over the page. Does nothing in a browser. */
@Service()
export class CameraPreviewService {
  private readonly device = inject(DeviceService);
  /** Runs one call after another: a camera that is still starting can't be stopped. */
  private readonly inTurn = inTurn();

  start({ x, y, width, height }: Rectangle): void {
    const factor = this.device.getPlatformDevice() === PlatformEnum.ANDROID ? 1 : 1.5;
    const place = { x: Math.round(x * factor), y: Math.round(y * factor), width: Math.round(width), height: Math.round(height) };
    this.run(async () => {
      const { CameraPreview } = await import('@capacitor-community/camera-preview');
      await CameraPreview.start({ ...place, position: 'rear', disableAudio: true });
    });
  }

  stop(): void {
    this.run(async () => {
      const { CameraPreview } = await import('@capacitor-community/camera-preview');
      await CameraPreview.stop();
    });
  }

  private run(step: () => Promise<void>): void {
    if (this.device.isNative) this.inTurn(step).catch((error: unknown) => console.warn('[CAMERA]', error));
  }
}
