/*
 * Decides which backend environment the app uses, and keeps the choice in memory and in
 * `localStorage`. A browser, or a build with the remote switch off, takes the edition's default. A
 * phone starts with its stored environment and compares it with the server's list later; without a
 * stored one it waits for the list. Each of these starts goes through `setEnv`, which stores the
 * name before it initialises Keycloak.
 */
import { HttpClient } from '@angular/common/http';
import { DOCUMENT, inject, Service } from '@angular/core';
import { Router } from '@angular/router';
import { firstValueFrom } from 'rxjs';
import { AuthService } from '@core/identity/token/auth.service';
import { afterNextPage } from '@core/foundation/device/after-next-page.base';
import { DeviceService } from '@core/foundation/device/device.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import { EDITION } from '@core/foundation/environment/edition.token';
import type { EnvironmentName } from '@core/foundation/environment/env-config';
import { EnvService } from '@core/foundation/environment/env.service';

const ENV_KEY = 'env';

interface ListedEnvironment {
  version: string;
  environment: string;
}

/** Chooses the backend environment at every start. */
@Service()
export class SwitchEnvService {
  private readonly env = inject(EnvService);
  private readonly auth = inject(AuthService);
  private readonly localDb = inject(LocalDbService);
  private readonly http = inject(HttpClient);
  private readonly device = inject(DeviceService);
  private readonly edition = inject(EDITION);
  private readonly router = inject(Router);
  private readonly document = inject(DOCUMENT);
  private name?: EnvironmentName;

  getEnv(): EnvironmentName {
    // A call before any choice also stores the name that it falls back to.
    return this.name ?? this.keep(this.readStored() ?? this.edition.build.defaultEnvironment);
  }

  async setEnv(name: EnvironmentName, reset = false): Promise<EnvironmentName> {
    this.keep(name);
    this.env.setEnv(this.edition.environments[name]);
    // Comes after the new name is stored and before Keycloak is initialised. If the reset fails,
    // Keycloak is not initialised here, but the name is already kept for the next start.
    if (reset) {
      await this.auth.resetAll();
      await this.localDb.clear(StorageKeys.DEFAULT.name);
    }
    await this.auth.initKeycloak();
    return name;
  }

  /**
   * Starts with the environment of the last run. If the list on the server names another one for this version, the app switches
   * to that and reloads.
   */
  async initializeEnv(): Promise<void> {
    const { defaultEnvironment, remoteEnvironmentSwitch } = this.edition.build;
    // Only the text `false` turns the switch off; a missing value leaves it on.
    if (!this.device.isNative || remoteEnvironmentSwitch === 'false') {
      console.log(`[ENVIRONMENT] => Start on : ${defaultEnvironment} / Mode Dev on desktop`);
      await this.setEnv(defaultEnvironment);
      return;
    }
    const told = this.readStored();
    if (!told) {
      await this.setEnv((await this.getListedEnvironment()) ?? 'production');
      return;
    }
    await this.setEnv(told);
    // Not awaited, so a slow list doesn't hold up the start.
    void afterNextPage(this.router).then(() => this.followList(told));
  }

  private async followList(running: EnvironmentName): Promise<void> {
    const listed = await this.getListedEnvironment();
    if (!listed || listed === running) return;
    // A failed switch is only logged, because the reload starts afresh with the name that `setEnv`
    // has stored first.
    await this.setEnv(listed, true).catch((error: unknown) => console.error(error));
    this.document.location.reload();
  }

  /** Returns the environment that the server's list names for this version; null if the list can't be loaded. */
  private async getListedEnvironment(): Promise<EnvironmentName | null> {
    // `production-10.0.9` gives `10.0.9`; a version without a dash gives `1.0.0`.
    const version = this.edition.environments.production.version.split('-')[1] ?? '1.0.0';
    try {
      const list = await this.fetchList();
      // Versions must be equal as text, so `10.0.9-beta` doesn't match `10.0.9`. Of several
      // matching entries, the first counts.
      const listed = list.find((entry) => entry.version === version)?.environment;
      if (listed === undefined) {
        console.log(`[ENVIRONMENT] => Start on : PRODUCTION / Not find version ${version} on server`);
        // Not null: a phone that runs `preprod` goes back to production once its version is no
        // longer listed.
        return 'production';
      }
      const name = this.isKnown(listed) ? listed : 'production';
      console.log(`[ENVIRONMENT] => Start on : ${name.toUpperCase()} / Version ${version} on server found`);
      return name;
    } catch {
      console.log(`[ENVIRONMENT] => Start on : ${this.getEnv().toUpperCase()} / Error on server`);
      return null;
    }
  }

  private fetchList(): Promise<ListedEnvironment[]> {
    const { environments, build } = this.edition;
    // The seconds change the address, so a cached copy of an earlier list isn't used.
    const seconds = Math.floor(Date.now() / 1000);
    const url = `${environments.production.url_cdn_azure}versions/environments/${build.editionName}.json?time=${seconds}`;
    return firstValueFrom(this.http.get<ListedEnvironment[]>(url, { timeout: 5000 }));
  }

  private readStored(): EnvironmentName | null {
    const stored = this.tryStorage((storage) => storage.getItem(ENV_KEY));
    // A stored name that the edition doesn't have counts as none, and the phone starts as if for
    // the first time.
    return stored && this.isKnown(stored) ? stored : null;
  }

  private keep(name: EnvironmentName): EnvironmentName {
    this.name = name;
    // Without storage, the name still holds in memory until the app is reloaded.
    if (this.readStored() !== name) this.tryStorage((storage) => storage.setItem(ENV_KEY, name));
    return name;
  }

  /** Uses the browser's storage. Where a browser forbids storing, even the access to `localStorage` throws. */
  private tryStorage<T>(use: (storage: Storage) => T): T | null {
    try {
      return use(localStorage);
    } catch (error) {
      console.warn(error);
      return null;
    }
  }

  private isKnown(name: string): name is EnvironmentName {
    // Looks at own keys only, so an inherited name such as `toString` is not taken for an
    // environment.
    return Object.hasOwn(this.edition.environments, name);
  }
}
