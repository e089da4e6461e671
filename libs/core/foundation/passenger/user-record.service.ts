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
 * Holds the signed-in passenger's record, which comes after the first page: until then there is none, and who is signed in
 * tells `thisPassenger`.
 */
@Service()
export class UserRecordService {
  private readonly tokens = inject(TokenStoreService);

  readonly user = new BehaviorSubject<UserState | null>(null);
  readonly current = toSignal(this.user, { requireSync: true });
  /** Seconds since 1970; part of the picture's address, so that a changed picture is fetched anew. */
  readonly pictureState = new BehaviorSubject<number | null>(null);
  readonly loginState = new BehaviorSubject(LoginState.ANONYMOUS);

  renewPictureStamp(): number {
    const seconds = Math.floor(Date.now() / 1000);
    this.pictureState.next(seconds);
    return seconds;
  }

  /** For requests that name the user: nobody else's id would do. */
  getId(): string {
    const id = this.tokens.owner();
    if (!id) throw new Error('Nobody is signed in');
    return id;
  }

  readonly getServiceSubscriptionState = (serviceId: string): ServiceSubscriptionState | undefined =>
    this.current()?.serviceSubscriptions.find(({ service }) => service.id === serviceId)?.state;

  readonly followSession = (): (() => boolean) => this.tokens.followSession();

  /** One part replaced in a copy: what other loads merged meanwhile stays. Without a record there is nothing to merge into. */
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

  /** An answer that comes after a sign-out is dropped: it would show one person's data to the next. */
  async load<Key extends keyof UserState>(key: Key, query: Promise<PartAnswer<Key>>, publish = true): Promise<UserState | null> {
    const isSameUser = this.followSession();
    const answer = await query;
    return isSameUser() ? this.mergeAnswer(key, answer, publish) : this.user.value;
  }
}
