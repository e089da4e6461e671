import { inject, Service } from '@angular/core';
import { toSignal } from '@angular/core/rxjs-interop';
import { BehaviorSubject } from 'rxjs';
import type { Answer } from '@core/api/fetch.base';
import type { ServiceSubscriptionState } from '@core/api/schema.generated';
import { LoginState } from './keycloak-token';
import { TokenStoreService } from './token-store.service';
import type { UserState } from './user-state';

type PartAnswer<Key extends keyof UserState> = Answer<{ me: Pick<UserState, Key> | null }>;

/**
 * Holds the record of the signed-in passenger: name, addresses, profiles and so on. It is loaded after the first page, and is
 * null until then. `thisPassenger` tells at once who is signed in. Code that can't go on without the record waits for
 * `UserService.getReady`.
 */
@Service()
export class UserRecordService {
  private readonly tokens = inject(TokenStoreService);

  readonly user = new BehaviorSubject<UserState | null>(null);
  readonly current = toSignal(this.user, { requireSync: true });
  /**
   * When the picture was last changed, in seconds since 1970. Part of the picture's address, so that browsers fetch the new one.
   */
  readonly pictureState = new BehaviorSubject<number | null>(null);
  readonly loginState = new BehaviorSubject(LoginState.ANONYMOUS);

  renewPictureStamp(): number {
    const seconds = Math.floor(Date.now() / 1000);
    this.pictureState.next(seconds);
    return seconds;
  }

  /** The id of the signed-in passenger, for requests that contain it. */
  getId(): string {
    const id = this.tokens.owner();
    if (!id) throw new Error('Nobody is signed in');
    return id;
  }

  readonly getServiceSubscriptionState = (serviceId: string): ServiceSubscriptionState | undefined =>
    this.current()?.serviceSubscriptions.find(({ service }) => service.id === serviceId)?.state;

  readonly followSession = (): (() => boolean) => this.tokens.followSession();

  /**
   * Replaces one part of the record and keeps the others, which may have been loaded meanwhile. Null if there is no record.
   * Without `publish`, the merged record is only returned.
   */
  merge<Key extends keyof UserState>(key: Key, part: UserState[Key], publish = true): UserState | null {
    const user = this.user.value;
    if (!user) return null;
    const merged = { ...user, [key]: part };
    if (publish) this.user.next(merged);
    return merged;
  }

  readonly mergeAnswer = <Key extends keyof UserState>(key: Key, { data }: PartAnswer<Key>, publish = true): UserState | null => {
    if (!data?.me) throw new Error(`The answer holds no ${key}`);
    return this.merge(key, data.me[key], publish);
  };

  /**
   * Loads one part of the record and merges it. An answer that comes after a sign-out is dropped: it would show one passenger's
   * data to the next.
   */
  async load<Key extends keyof UserState>(key: Key, query: Promise<PartAnswer<Key>>, publish = true): Promise<UserState | null> {
    const isSameUser = this.followSession();
    const answer = await query;
    return isSameUser() ? this.mergeAnswer(key, answer, publish) : this.user.value;
  }
}
