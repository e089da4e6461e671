import { Service, type Type } from '@angular/core';
import { serviceSlug } from '@core/foundation/network/services';
import type { SharedComponentConfig, SharedComponentSlot } from './shared-component-config';

/** Knows the service modules of the edition. */
@Service()
export class SharedComponentService {
  private configs: SharedComponentConfig[] = [];

  addSharedComponentConfig(config: SharedComponentConfig): void {
    this.configs.push(config);
  }

  getSharedComponentConfigs(): SharedComponentConfig[] {
    return this.configs;
  }

  findOneServiceSearchCallback(matches: (config: SharedComponentConfig) => boolean): SharedComponentConfig | undefined {
    const found = this.configs.filter(matches);
    if (found.length > 1) {
      throw new Error('Il y a plusieurs services qui correspond à vos critères de recherches. Veuillez être plus précis');
    }
    return found[0];
  }

  /** The module of a service, if there is one. */
  findModule(serviceId: string): SharedComponentConfig | undefined {
    const slug = serviceSlug(serviceId);
    return this.findOneServiceSearchCallback((config) => config.serviceId === slug);
  }

  /** The component that a service's module has for a place in a core screen, if there is one. */
  findComponent(serviceId: string, slot: SharedComponentSlot): Type<unknown> | undefined {
    return this.findModule(serviceId)?.availableComponents[slot];
  }

  resetSharedComponentService(): void {
    this.configs = [];
  }
}
