import { Service } from '@angular/core';
import type { EnvConfig } from './env-config';

/** Holds the environment chosen at this start. */
@Service()
export class EnvService {
  private env?: EnvConfig;

  setEnv(env: EnvConfig): void {
    this.env = env;
  }

  /** Nothing before the start-up chain has chosen an environment. */
  getEnv(): EnvConfig {
    return this.env as EnvConfig;
  }
}
