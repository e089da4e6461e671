import { inject, Service } from '@angular/core';
import { NetworkUserState, ShopUserState } from '@core/api/schema.generated';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';

/** Keeps blocked or watched passengers out of the routes that name this guard. Kept for future editions; none uses it. */
@Service()
export class AccessUserStateGuard {
  private readonly user = inject(UserRecordService).current;

  canActivateChild(): boolean {
    console.log('[ACCESS USER STATE GUARD]: canActivateChild');
    const state = this.user()?.userStates[0];
    return state?.userState !== NetworkUserState.BLOCKED && state?.shopState !== ShopUserState.IN_SURVEILLANCE;
  }
}
