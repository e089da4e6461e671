import { Service } from '@angular/core';
import type { SharedComponentConfig } from './shared-component-config';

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

  resetSharedComponentService(): void {
    this.configs = [];
  }
}
