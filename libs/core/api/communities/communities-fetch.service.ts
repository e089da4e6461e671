/*
 * Sets up the calls for communities and their members by passing generated operations to the
 * inherited send, once per field, while the instance is built. The reads and create ask for
 * 'no-cache'; the remaining writes name no policy and so take whatever send does by default.
 */
import { Service } from '@angular/core';
import { FetchService } from '@core/api/fetch.base';
import {
  CreateCommunityGQL,
  DeleteCommunityGQL,
  DeleteMemberFromCommunityGQL,
  GetCommunitiesGQL,
  GetCommunityGQL,
  GetMemberConsumptionsGQL,
  GetMemberGQL,
  GetMonthMemberCommunityGQL,
  InviteMemberToCommunityGQL,
  UpdateCommunityGQL,
  UpdateMemberInCommunityGQL,
} from './communities.generated';

@Service()
export class CommunitiesFetchService extends FetchService {
  readonly getById = this.send(GetCommunityGQL, 'no-cache');
  readonly getAll = this.send(GetCommunitiesGQL, 'no-cache');
  readonly getMember = this.send(GetMemberGQL, 'no-cache');
  readonly getMemberConsumptions = this.send(GetMemberConsumptionsGQL, 'no-cache');
  /**
   * Returns prices, a row count and service subscriptions rather than a page of full consumptions;
   * the range comes entirely from the search variables.
   */
  readonly getMemberConsumptionsInRange = this.send(GetMonthMemberCommunityGQL, 'no-cache');
  readonly create = this.send(CreateCommunityGQL, 'no-cache');
  readonly inviteMember = this.send(InviteMemberToCommunityGQL);
  readonly updateName = this.send(UpdateCommunityGQL);
  readonly updateMember = this.send(UpdateMemberInCommunityGQL);
  readonly delete = this.send(DeleteCommunityGQL);
  readonly deleteMember = this.send(DeleteMemberFromCommunityGQL);
}
