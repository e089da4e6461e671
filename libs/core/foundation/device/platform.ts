/**
 * Kinds of device; `DeviceService` reports every browser as `DESKTOP`.
 */
export enum PlatformEnum {
  IOS = 'ios',
  IPHONE = 'iphone',
  IPAD = 'ipad',
  ANDROID = 'android',
  DESKTOP = 'desktop',
}
