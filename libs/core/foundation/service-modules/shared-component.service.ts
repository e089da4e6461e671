import { Service, type Type } from '@angular/core';
import { serviceSlug } from '@core/foundation/network/services';
import type { SharedComponentConfig, SharedComponentSlot } from './shared-component-config';

/** The registry of service modules. */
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

  /** A service's own module, if it has one. */
  findModule(serviceId: string): SharedComponentConfig | undefined {
    const slug = serviceSlug(serviceId);
    return this.findOneServiceSearchCallback((config) => config.serviceId === slug);
  }

  /** What a service's own module shows in that place; nothing without such a module. */
  findComponent(serviceId: string, slot: SharedComponentSlot): Type<unknown> | undefined {
    return this.findModule(serviceId)?.availableComponents[slot];
  }

  resetSharedComponentService(): void {
    this.configs = [];
  }
}
