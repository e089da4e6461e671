import { inject, Service } from '@angular/core';
import { Camera } from '@capacitor/camera';
import { DeviceService } from './device.service';

/** Whether the passenger lets the app use the camera. A browser asks by itself, when it opens one. */
@Service()
export class CameraPermissionService {
  private readonly isNative = inject(DeviceService).isNative;

  async isGranted(): Promise<boolean> {
    return !this.isNative || (await Camera.checkPermissions()).camera === 'granted';
  }

  /** Asks only when it has to. */
  async ask(): Promise<boolean> {
    if (await this.isGranted()) return true;
    return (await Camera.requestPermissions({ permissions: ['camera'] })).camera === 'granted';
  }
}
