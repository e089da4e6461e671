import { Component, input, viewChild } from '@angular/core';
import { ConsumptionsComponent } from '@core/consumption/history/consumptions.component';

/** What a member of a community uses, for its administrators. */
@Component({
  selector: 'app-community-member-consumptions',
  imports: [ConsumptionsComponent],
  template: `<app-consumptions [communityMemberId]="idMember()" [communityId]="idCommunity()" />`,
})
export class CommunityMemberConsumptionsPage {
  readonly idCommunity = input.required<string>();
  readonly idMember = input.required<string>();
  private readonly list = viewChild(ConsumptionsComponent);

  ionViewWillEnter(): void {
    this.list()?.refresh();
  }
}
