import { inject, Service } from '@angular/core';
import type {} from '@batch.com/cordova-plugin';
import { PushNotifications } from '@capacitor/push-notifications';
import { ConfigService } from '@core/foundation/config/config.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { PlatformEnum } from '@core/foundation/device/platform';
import { EnvService } from '@core/foundation/environment/env.service';
import { NotificationStatus } from '@core/foundation/patterns/constants';
import { ToasterService } from '@core/foundation/toasts/toaster.service';

/** Registers the phone for push notifications and messages in the app. Only this service uses the global `batch` of the SDK. */
@Service()
export class BatchService {
  private readonly config = inject(ConfigService);
  private readonly device = inject(DeviceService);
  private readonly env = inject(EnvService);
  private readonly toaster = inject(ToasterService);

  batchStarter(): void {
    if (!this.isActive()) return;
    const keys = this.env.getEnv().batch;
    if (!keys?.iOSAPIKey || !keys.androidAPIKey) throw new Error('Batch token not defined');
    batch.setConfig({ iOSAPIKey: keys.iOSAPIKey, androidAPIKey: keys.androidAPIKey });
    batch.start();
    batch.push.setiOSShowForegroundNotifications(true);
  }

  /** Assigns the phone's messages to a passenger, or with null, after a sign-out, to nobody. */
  setCustomId(userId: string | null): void {
    if (!this.isActive()) return;
    try {
      batch.user.getEditor().setIdentifier(userId).save();
      if (this.device.getPlatformDevice() === PlatformEnum.IOS) batch.push.refreshToken();
    } catch (error) {
      console.error(error);
    }
  }

  /**
   * Asks for the permission to send notifications. The phone shows its prompt only once: a passenger who has answered it before
   * is told where to change that.
   */
  async showPopUpPermission(userId: string | null): Promise<void> {
    if (!this.isActive()) return;
    try {
      const { receive: former } = await PushNotifications.checkPermissions();
      if (former === 'denied' || former === 'granted') {
        this.toaster.enabled({ content: 'account.notifications.toasterGoSettings' });
      }
      const { receive } = await PushNotifications.requestPermissions();
      if (receive === 'granted') this.setCustomId(userId);
    } catch (error) {
      console.error('Error checking permissions:', error);
    }
  }

  /** Whether the phone shows notifications. Undefined if the edition sends none. */
  async getPermissionStatus(): Promise<boolean | undefined> {
    if (!this.isActive()) return undefined;
    try {
      return (await PushNotifications.checkPermissions()).receive === 'granted';
    } catch (error) {
      console.error('Error checking permissions:', error);
      return false;
    }
  }

  private isActive(): boolean {
    return this.device.isNative && this.config.getConfig('global.notification.status') === NotificationStatus.PUSH;
  }
}
