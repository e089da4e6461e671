import { inject, Service } from '@angular/core';
import { DeviceService } from './device.service';

/**
 * Reads and requests the permission to use the camera. Always granted in a browser, which asks by itself when the camera is
 * opened.
 */
@Service()
export class CameraPermissionService {
  private readonly isNative = inject(DeviceService).isNative;

  async isGranted(): Promise<boolean> {
    if (!this.isNative) return true;
    const { Camera } = await import('@capacitor/camera');
    return (await Camera.checkPermissions()).camera === 'granted';
  }

  /** Requests the permission if it isn't granted yet. Returns whether it is granted then. */
  async ask(): Promise<boolean> {
    if (await this.isGranted()) return true;
    const { Camera } = await import('@capacitor/camera');
    return (await Camera.requestPermissions({ permissions: ['camera'] })).camera === 'granted';
  }
}
