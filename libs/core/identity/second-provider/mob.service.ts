import { inject, Service } from '@angular/core';
import { LocalDbService } from '../../foundation/storage/local-db.service';
import { StorageKeys } from '../../foundation/storage/storage-keys';

const { name: STORE, keys } = StorageKeys.DEFAULT;

/** The second identity provider. */
@Service()
export class MobService {
  private readonly localDb = inject(LocalDbService);

  async getMobToken(): Promise<string> {
    const token = await this.localDb.get<{ access_token: string }>(STORE, keys.MOB_TOKEN);
    if (!token) throw new Error('No token of the second provider');
    return token.access_token;
  }
}
