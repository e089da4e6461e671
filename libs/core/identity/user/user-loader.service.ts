import { inject, Service } from '@angular/core';
import { Platform } from '@ionic/angular/platform';
import { DateTime } from 'luxon';
import { DevicePlatform } from '@core/api/schema.generated';
import { UsersFetchService } from '@core/api/users/users-fetch.service';
import { AnalyticsService } from '@core/foundation/analytics/analytics.service';
import { DeviceService } from '@core/foundation/device/device.service';
import { keepInStep } from '@core/foundation/device/app-returns.base';
import { EnvService } from '@core/foundation/environment/env.service';
import { SentryService } from '@core/foundation/errors/sentry.service';
import { ConfigCatService } from '@core/foundation/flags/config-cat.service';
import { NetworkService } from '@core/foundation/network/network.service';
import { perPassenger } from '@core/foundation/passenger/this-passenger.base';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import type { UserState } from '@core/foundation/passenger/user-state';
import { BatchService } from '@core/foundation/push/batch.service';
import { UserPartsService } from './user-parts.service';

/** Ionic's names for platforms. Several of them fit the same phone: the first in this list counts. */
const PLATFORMS = ['ios', 'android', 'desktop', 'hybrid', 'mobile', 'mobileweb', 'tablet', 'electron', 'pwa'] as const;

/** Loads the whole record of the passenger. Tells analytics, error reports and push messages who is signed in. */
@Service()
export class UserLoaderService {
  private readonly record = inject(UserRecordService);
  private readonly parts = inject(UserPartsService);
  private readonly users = inject(UsersFetchService);
  private readonly networks = inject(NetworkService);
  private readonly env = inject(EnvService);
  private readonly device = inject(DeviceService);
  private readonly platform = inject(Platform);
  private readonly analytics = inject(AnalyticsService);
  private readonly flags = inject(ConfigCatService);
  private readonly errors = inject(SentryService);
  private readonly push = inject(BatchService);

  /** The request for the record that is under way. */
  private readonly underWay = perPassenger<Promise<void> | null>(() => null);
  /** The network for which the record was loaded. */
  private network?: string;
  /** Looks for changes that were made elsewhere, at most once a minute. Also runs when the app returns to the screen. */
  readonly catchUp = keepInStep(() => void this.lookForChanges().catch((error: unknown) => console.warn(error)));

  /** Asks for the record again. */
  readonly getUser = async (): Promise<void> => {
    const asked = this.load();
    this.underWay.set(asked);
    try {
      await asked;
    } finally {
      if (this.underWay() === asked) this.underWay.set(null);
    }
  };

  /** Returns the record, for code that can't go on without it. Loads it if it is missing, or waits for the request under way. */
  readonly getReady = async (): Promise<UserState> => {
    const id = this.record.getId();
    if (!this.record.current()) await (this.underWay() ?? this.getUser());
    const user = this.record.current();
    if (user?.id !== id) throw new Error('Signed out while the record was on its way');
    return user;
  };

  private async load(): Promise<void> {
    const isSameUser = this.record.followSession();
    const network = this.networks.current()?.id;
    // A failure is no obstacle: the passenger is signed in without this list, and it can be loaded again.
    const certified = this.parts.findCertified().catch((error: unknown) => console.warn(error));
    const user = await this.ask(network);
    const certificationAttributes = (await certified) ?? this.record.current()?.certificationAttributes;
    if (!isSameUser()) return;
    // Keeps the parts that were loaded separately, such as tickets and cards.
    const later = this.network === network ? this.record.current() : null;
    this.network = network;
    this.record.user.next({ ...later, ...user, certificationAttributes });
    this.introduce(user);
    await this.updateUserActivity();
  }

  private async ask(network?: string): Promise<UserState> {
    const { clientId } = this.env.getEnv().keycloakConfig;
    const answer = await this.users.getMe({ network, networkUserState: network, clientId });
    if (!answer.data?.me) throw new Error('The gateway knows no such user');
    return answer.data.me;
  }

  /**
   * Updates the record with changes that were made elsewhere. If it has also changed on this phone during the request, the answer
   * is dropped.
   */
  private async lookForChanges(): Promise<void> {
    const before = this.record.current();
    if (!before || this.underWay()) return;
    if (this.network !== this.networks.current()?.id) return this.getUser();
    const user = await this.ask(this.network);
    const current = this.record.current();
    const parts = Object.keys(user) as (keyof UserState)[];
    const isNew = parts.some((part) => JSON.stringify(user[part]) !== JSON.stringify(before[part]));
    if (current && isNew && parts.every((part) => current[part] === before[part])) this.record.user.next({ ...current, ...user });
  }

  /** Resolves once the request is sent: nothing waits for these statistics. */
  readonly updateUserActivity = async (): Promise<void> => {
    const input = {
      date: DateTime.now().toFormat('yyyy-MM-dd HH:mm'),
      network: this.networks.current()?.id,
      os: this.getUserPlatform(),
      osVersion: await this.device.getOsVersion().catch(() => undefined),
      appVersion: this.env.getEnv().version,
    };
    this.users.updateUserActivity({ input }).catch((error: unknown) => console.warn(error));
  };

  readonly getUserPlatform = (): DevicePlatform => {
    const name = PLATFORMS.find((platform) => this.platform.is(platform)) ?? 'mobile';
    return DevicePlatform[name.toUpperCase() as Uppercase<typeof name>];
  };

  private introduce({ id, email, firstName, lastName }: UserState): void {
    const isSameUser = this.record.followSession();
    void this.analytics.setUserID(id);
    void this.analytics.setUserProperty('email', email);
    void this.flags.getKey('abTesting').then((value) => this.analytics.setUserProperty('abTesting', String(value ?? false)));
    this.record.renewPictureStamp();
    this.errors.setUser({ email, username: `${firstName} ${lastName}` });
    void this.push.getPermissionStatus().then((isGranted) => isGranted && isSameUser() && this.push.setCustomId(id));
  }
}
