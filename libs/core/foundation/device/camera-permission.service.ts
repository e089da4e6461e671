import { inject, Service } from '@angular/core';
import { DeviceService } from './device.service';

/** Whether the passenger lets the app use the camera. A browser asks by itself, when it opens one. */
@Service()
export class CameraPermissionService {
  private readonly isNative = inject(DeviceService).isNative;

  async isGranted(): Promise<boolean> {
    if (!this.isNative) return true;
    const { Camera } = await import('@capacitor/camera');
    return (await Camera.checkPermissions()).camera === 'granted';
  }

  /** Asks only when it has to. */
  async ask(): Promise<boolean> {
    if (await this.isGranted()) return true;
    const { Camera } = await import('@capacitor/camera');
    return (await Camera.requestPermissions({ permissions: ['camera'] })).camera === 'granted';
  }
}
