/*
 * Decides by the connectivity state and two stored records whether a route opens. Online, storage
 * isn't read at all. Offline, the answers to the terms are looked up before the token, and the
 * first of the two that fails decides which reason the window gives.
 */
import { inject, Service } from '@angular/core';
import { ReasonOfModalConnection } from '@core/foundation/connectivity/connectivity-state';
import { InternetService } from '@core/foundation/connectivity/internet.service';
import { LocalDbService } from '@core/foundation/storage/local-db.service';
import { StorageKeys } from '@core/foundation/storage/storage-keys';
import type { KeycloakToken } from '@core/foundation/passenger/keycloak-token';
import type { StoredTerms } from '@core/shell/onboarding/stored-terms';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/**
 * On routes that name this guard, only signed-in passengers get in without a connection. Kept for future editions; none uses it.
 */
@Service()
export class ConnectionGuard {
  private readonly internet = inject(InternetService);
  private readonly localDb = inject(LocalDbService);

  async canActivate(): Promise<boolean> {
    console.log('[Connection GUARD]: canActivate');
    if (this.internet.current().networkAvailable) return true;
    const terms = await this.localDb.get<StoredTerms>(STORE, keys.TERMS);
    if (!terms?.appTerms) return this.refuse(ReasonOfModalConnection.NO_TERMS);
    const token = await this.localDb.get<KeycloakToken>(STORE, keys.KEYCLOAK_TOKEN);
    // Only the presence of a refresh token counts, not its expiry dates, so a passenger whose
    // session has run out still gets in offline.
    return !!token?.refresh_token || this.refuse(ReasonOfModalConnection.NO_CONNECTED);
  }

  private async refuse(reason: ReasonOfModalConnection): Promise<false> {
    // The navigation stays pending until this call settles, and a rejection here would reject
    // canActivate too.
    await this.internet.openModalNoConnection(reason);
    return false;
  }
}
