/*
 * Passes its two id inputs to the shared list of uses and has that list refreshed when the page is
 * seen again.
 */
import { Component, input, viewChild } from '@angular/core';
import { ConsumptionsComponent } from '@core/consumption/history/consumptions.component';
import { whenSeenAgain } from '@core/foundation/device/app-returns.base';

/** The uses of a community's member, for its administrators. */
@Component({
  selector: 'app-community-member-consumptions',
  imports: [ConsumptionsComponent],
  template: `<app-consumptions [communityMemberId]="idMember()" [communityId]="idCommunity()" />`,
})
export class CommunityMemberConsumptionsPage {
  readonly idCommunity = input.required<string>();
  readonly idMember = input.required<string>();
  private readonly list = viewChild(ConsumptionsComponent);

  constructor() {
    // The list is undefined until the view has been created, hence the `?.`.
    whenSeenAgain(() => this.list()?.refresh());
  }
}
