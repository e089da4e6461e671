import { Service } from '@angular/core';
import { DefaultConfig, type ConfigKey, type ConfigOverlay, type ConfigTable } from './default-config';

/** Holds the configuration of the edition: the defaults from `default-config.ts`, with the edition's own values over them. */
@Service()
export class ConfigService {
  private table: ConfigTable = DefaultConfig;

  /** Returns the stored value itself, not a copy: whoever changes a list or a record changes it for the whole run. */
  getConfig<K extends ConfigKey>(key: K): ConfigTable[K] {
    return this.table[key];
  }

  /** Replaces values. A list or a record is replaced as a whole. */
  set(overrides: ConfigOverlay): void {
    this.table = { ...this.table, ...overrides };
  }
}
