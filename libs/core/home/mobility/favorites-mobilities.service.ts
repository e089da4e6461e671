/*
 * Reads and rewrites one stored record that holds the favourite flags and the switch for listing
 * favourites first. Changes go through `change`, which passes the current record to an update
 * function and stores the copy it returns. The order of the list itself comes from
 * `ServicesMaasService`.
 */
import { inject, Service } from '@angular/core';
import { ServiceSubscriptionState } from '@core/api/schema.generated';
import { ConfigService } from '@core/foundation/config/config.service';
import { EnvService } from '@core/foundation/environment/env.service';
import { inTurn } from '@core/foundation/loading/in-turn';
import type { Service as MobilityService } from '@core/foundation/network/network';
import { serviceSlug } from '@core/foundation/network/services';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { ToasterService } from '@core/foundation/toasts/toaster.service';
import type { MobilitiesFavorites } from '@core/identity/subscriptions/mobilities-favorites';
import type { ServiceWithState } from '@core/identity/subscriptions/service-with-state';
import { ServicesMaasService } from '@core/identity/subscriptions/services-maas.service';

const { DISABLED, IN_CHECK } = ServiceSubscriptionState;
const { name: STORE, keys } = StorageKeys.DEFAULT;

/** The passenger's favourite mobility services, stored on the phone. */
@Service()
export class FavoritesMobilitiesService {
  private readonly localDb = inject(LocalDbService);
  private readonly env = inject(EnvService);
  private readonly services = inject(ServicesMaasService);
  private readonly config = inject(ConfigService);
  private readonly toaster = inject(ToasterService);
  private readonly inTurn = inTurn();

  /**
   * A missing setting counts as switched off.
   */
  readonly isFavoriteServiceEnabled = (): boolean => !!this.env.getEnv().favoriteService;

  /** Adds the service to the favourites, or removes it. Returns false, with a toast, if the service has to be activated first. */
  async toggle(service: ServiceWithState): Promise<boolean> {
    // Both states stop here, before anything is written. A service in another state, such as one
    // in progress, can become a favourite.
    if (service.state === DISABLED || service.state === IN_CHECK) {
      const image = this.config.getConfig('global.image.zibo').ZIBO_ASK;
      this.toaster.enabled({ id: 'activate-service', content: 'favoriteService.needToActivate', image, time: 5000 });
      return false;
    }
    // Awaited, so that a caller who reloads the services after `true` reads the record with the
    // new flag.
    await this.setMobilityFavorite(service);
    return true;
  }

  /** Adds the service to the favourites, or removes it. */
  async setMobilityFavorite({ id }: Pick<MobilityService, 'id'>): Promise<void> {
    // The record names services by slug, not by full id: `aubrane:citiz` flips the entry `citiz`
    // and sets the network to `aubrane`. An id without an entry changes no flag.
    const slug = serviceSlug(id);
    await this.change((record) => ({
      ...record,
      services: record.services.map((one) => (one.service === slug ? { ...one, isFavorite: !one.isFavorite } : one)),
      network: id.split(':')[0],
    }));
  }

  /** Switches on or off that favourites are listed first. */
  async activateFavoriteSystem(): Promise<void> {
    // Flips the stored value instead of setting it, so two calls cancel each other out. The caller
    // has to know that a change is wanted.
    await this.change((record) => ({ ...record, isActivated: !record.isActivated }));
    await this.services.getServices();
  }

  async isActivated(): Promise<boolean> {
    // Without a record, the switch counts as off.
    return !!(await this.read())?.isActivated;
  }

  /** Changes the stored record. Does nothing without one: `getServices` creates it. */
  private change(update: (record: MobilitiesFavorites) => MobilitiesFavorites): Promise<void> {
    // Reading and writing form one task, because each write replaces the whole record. If two
    // changes started from the same record, the second would undo the first.
    return this.inTurn(async () => {
      const record = await this.read();
      if (record) await this.localDb.set(STORE, keys.MOBILITIES_FAVORITES, update(record));
    });
  }

  private readonly read = () => this.localDb.get<MobilitiesFavorites>(STORE, keys.MOBILITIES_FAVORITES);
}
