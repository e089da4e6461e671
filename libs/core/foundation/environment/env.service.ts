import { Service } from '@angular/core';
import type { EnvConfig } from './env-config';

/** Holds the environment that was chosen at this start. */
@Service()
export class EnvService {
  private env?: EnvConfig;

  setEnv(env: EnvConfig): void {
    this.env = env;
  }

  /** Undefined until the start has chosen an environment, although the type doesn't say so. */
  getEnv(): EnvConfig {
    return this.env as EnvConfig;
  }
}
