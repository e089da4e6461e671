import { inject, Service } from '@angular/core';
import { NetworkUserState, ShopUserState } from '@core/api/schema.generated';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';

/** For pages that a blocked or watched passenger may not use; a route that wants it names this guard. */
@Service()
export class AccessUserStateGuard {
  private readonly user = inject(UserRecordService).current;

  canActivateChild(): boolean {
    console.log('[ACCESS USER STATE GUARD]: canActivateChild');
    const state = this.user()?.userStates?.[0];
    return state?.userState !== NetworkUserState.BLOCKED && state?.shopState !== ShopUserState.IN_SURVEILLANCE;
  }
}
