import { Service } from '@angular/core';
import { DefaultConfig, type ConfigKey, type ConfigOverlay, type ConfigTable } from './default-config';

/** The flat table of switches and tables that turns the common code into an edition. */
@Service()
export class ConfigService {
  private table: ConfigTable = DefaultConfig;

  /** Hands out the stored value itself: what a reader changes in it stays changed for the run. */
  getConfig<K extends ConfigKey>(key: K): ConfigTable[K] {
    return this.table[key];
  }

  /** Each override replaces the whole value of its key, lists and records too. */
  set(overrides: ConfigOverlay): void {
    this.table = { ...this.table, ...overrides };
  }
}
