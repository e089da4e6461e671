import { PlatformEnum } from '@core/foundation/device/platform';
import type { EnvConfig } from '@core/foundation/environment/env-config';

/** The app's page in the store of this kind of phone; empty where the release was given none. */
export const storeAddress = ({ urlStores }: EnvConfig, device?: PlatformEnum): string =>
  device === PlatformEnum.IOS || device === PlatformEnum.IPHONE ? urlStores.ios : urlStores.android;
