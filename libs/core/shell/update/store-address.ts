import { PlatformEnum } from '@core/foundation/device/platform';
import type { EnvConfig } from '@core/foundation/environment/env-config';

/** Returns the address of the app's page in this phone's store; empty if the build has none. */
export const storeAddress = ({ urlStores }: EnvConfig, device?: PlatformEnum): string =>
  device === PlatformEnum.IOS || device === PlatformEnum.IPHONE ? urlStores.ios : urlStores.android;
