import { inject, Service } from '@angular/core';
import { DocumentType, NetworkUserState, ServiceSubscriptionState, ServiceType, ShopUserState } from '../../api/schema.generated';
import { IconEnum } from '../../design/icons/icon-enum';
import { ConfigService } from '../../foundation/config/config.service';
import type { Service as MobilityService } from '../../foundation/network/network';
import { NetworkService } from '../../foundation/network/network.service';
import { serviceSlug } from '../../foundation/network/services';
import { LocalDbService } from '../../foundation/storage/local-db.service';
import { StorageKeys } from '../../foundation/storage/storage-keys';
import { ProfileField } from '../user/profile-field';
import { UserService } from '../user/user.service';
import { belongsTo, noFavorites, type MobilitiesFavorites } from './mobilities-favorites';
import { sortServices, type ServiceWithState } from './service-with-state';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** The mobility services of the current network, and what this passenger may do with each. */
@Service()
export class ServicesMaasService {
  private readonly networks = inject(NetworkService);
  private readonly users = inject(UserService);
  private readonly localDb = inject(LocalDbService);
  private readonly config = inject(ConfigService);

  /** With `useUserStates` a passenger who is blocked or suspended on the network is so at each service. */
  async getServices(useUserStates = true): Promise<ServiceWithState[]> {
    const listed = (this.networks.current()?.services ?? []).filter(({ type }) => type !== ServiceType.INTERNAL);
    const favorites = await this.getFavorites(listed);
    const marked = favorites?.services.filter(({ isFavorite }) => isFavorite).map(({ service }) => service) ?? [];
    const services = listed.map((service) => {
      const slug = serviceSlug(service.id);
      return {
        ...service,
        state: this.getListedState(service.id, useUserStates),
        icon: IconEnum.SERVICES[slug.toUpperCase()],
        text: this.config.getConfig('multi-network-app') ? `mobilityCategory.${service.category}` : `quenvo.core.${slug}.title`,
        active: false,
        isFavorite: marked.includes(slug),
      };
    });
    return sortServices(services, !!favorites?.isActivated);
  }

  async getMeServiceState(serviceId: string): Promise<ServiceSubscriptionState | undefined> {
    return this.findState(serviceId);
  }

  /** In the network's order. */
  getServiceFieldRequired(serviceId: string): ProfileField[] {
    const attributes = this.networks.getService(serviceId)?.requiredCertificationAttributes ?? [];
    return attributes.map(({ attribute }) => ProfileField[attribute]);
  }

  /** A service that doesn't tell may want any document. */
  async getServiceDocumentRequired(serviceId: string): Promise<DocumentType[]> {
    const service = (await this.getServices()).find(({ id }) => id === serviceId);
    return service?.requiredDocumentTypes?.map(({ config }) => config.type) ?? Object.values(DocumentType);
  }

  /** None when they are of another network: then they begin anew. */
  private async getFavorites(listed: MobilityService[]): Promise<MobilitiesFavorites | null> {
    const stored = await this.localDb.get<MobilitiesFavorites>(STORE, keys.MOBILITIES_FAVORITES);
    if (belongsTo(stored, listed)) return stored;
    if (listed.length) {
      const written = this.localDb.set(STORE, keys.MOBILITIES_FAVORITES, noFavorites(listed));
      written.catch((error: unknown) => console.error(error)); // the list itself needs no record
    }
    return null;
  }

  private findState(serviceId: string): ServiceSubscriptionState | undefined {
    const user = this.users.current();
    if (!user) return ServiceSubscriptionState.DISABLED;
    for (const { userState, shopState } of user.userStates) {
      if (userState !== NetworkUserState.HEALTHY) return ServiceSubscriptionState.BLOCKED;
      if (shopState !== ShopUserState.HEALTHY) return ServiceSubscriptionState.SUSPENDED;
    }
    return user.userStates.length ? this.users.getServiceSubscriptionState(serviceId) : undefined;
  }

  private getListedState(serviceId: string, useUserStates: boolean): ServiceSubscriptionState {
    const state = this.findState(serviceId);
    const shown = state && !useUserStates ? this.users.getServiceSubscriptionState(serviceId) : state;
    return shown ?? ServiceSubscriptionState.DISABLED;
  }
}
