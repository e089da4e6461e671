import { inject, Service } from '@angular/core';
import { CommunitiesFetchService } from '@core/api/communities/communities-fetch.service';
import type { GetCommunityQuery, GetMemberConsumptionsQuery, GetMemberQuery } from '@core/api/communities/communities.generated';
import { SortOrder, TicketsSearchTimeFrame, type UpdateMemberRole } from '@core/api/schema.generated';
import { type ConsumptionTotals, thisMonth, toTotals } from '@core/consumption/history/consumption';
import { GoneError } from '@core/foundation/loading/gone-error';
import { NetworkService } from '@core/foundation/network/network.service';
import { UserRecordService } from '@core/foundation/passenger/user-record.service';
import { UploadsService } from '@core/identity/account-changes/uploads.service';
import { ShopsService } from '@core/shop/order/shops.service';

export type Community = NonNullable<GetCommunityQuery['community']>;
/** A member has two ids: `id` in the address of their page, `userId` for their picture, role, removal and gifts. */
export type CommunityMember = Community['members'][number];

type AnyMember = NonNullable<NonNullable<GetMemberQuery['community']>['member']>;
/** A member with the details that only administrators get. */
export type Member = Extract<AnyMember, { __typename?: 'Member' }>;
export type SimplifiedMember = Extract<AnyMember, { __typename?: 'SimplifiedMember' }>;

type MemberOfUses = NonNullable<NonNullable<GetMemberConsumptionsQuery['community']>['member']>;
export type MemberConsumptions = Extract<MemberOfUses, { consumptions: unknown }>;

/**
 * Reads and changes communities: groups of passengers who help each other out. All methods reject when the gateway refuses or
 * can't be reached. The passenger's own communities are part of their record (`getCommunities` of `UserService`).
 */
@Service()
export class CommunityService {
  private readonly communities = inject(CommunitiesFetchService);
  private readonly networks = inject(NetworkService);
  private readonly record = inject(UserRecordService);
  private readonly shops = inject(ShopsService);
  private readonly uploads = inject(UploadsService);

  async createCommunity(name: string): Promise<void> {
    await this.communities.create({ input: { adminId: this.record.getId(), name, network: this.getNetworkId() } });
  }

  /** Returns the ids of the passenger's own communities with this name. */
  async findNamed(name: string): Promise<string[]> {
    return (await this.getOwn()).flatMap((one) => (one.name === name ? one.id : []));
  }

  /** Whether the passenger is a member of the community. */
  async isIn(communityId: string): Promise<boolean> {
    return (await this.getOwn()).some(({ id }) => id === communityId);
  }

  /** Returns the role of another passenger; undefined if they aren't a member. */
  async findRole(communityId: string, userId: string): Promise<string | undefined> {
    return (await this.getCommunityById(communityId)).members.find((member) => member.userId === userId)?.role;
  }

  /** Returns the end of the invitation's link. With an e-mail address, the gateway also sends the link there. */
  async inviteMemberToCommunity(communityId: string, email?: string): Promise<string | undefined> {
    const answer = await this.communities.inviteMember({ input: { communityId, ...(email && { email }) } });
    return answer.data?.inviteMemberToCommunity;
  }

  updateCommunityName(communityId: string, name: string) {
    return this.communities.updateName({ communityId, input: { name } });
  }

  deleteCommunity(communityId: string) {
    return this.communities.delete({ input: { communityId } });
  }

  /** Removes a member, who may be the passenger themselves. */
  deleteMemberFromCommunity(communityId: string, userId: string) {
    return this.communities.deleteMember({ input: { communityId, userId } });
  }

  updateMemberInCommunity(communityId: string, userId: string, role: UpdateMemberRole) {
    return this.communities.updateMember({ input: { communityId, userId, role } });
  }

  async getCommunityById(communityId: string): Promise<Community> {
    const { data } = await this.communities.getById({ communityId, network: this.getNetworkId() });
    return known(data?.community);
  }

  /** Returns the community with one of its members, whose details depend on the passenger's role. */
  async getMember(communityId: string, memberId: string, walletBalance: boolean, offset = 0) {
    const network = this.getNetworkId();
    const { data } = await this.communities.getMember({
      communityId,
      network,
      memberId,
      walletBalance,
      offset,
      search: { shopAccount: this.shops.getShopId() },
      networks: [network],
      timeFrames: [TicketsSearchTimeFrame.NOW, TicketsSearchTimeFrame.FUTURE],
    });
    const community = known(data?.community);
    return { ...community, member: known(community.member) };
  }

  /** Returns a page of a member's uses, which only administrators may read. */
  async getMemberConsumptions(memberId: string, limit: number, offset: number, communityId: string): Promise<MemberConsumptions> {
    const network = this.getNetworkId();
    const { data } = await this.communities.getMemberConsumptions({
      memberId,
      communityId,
      network,
      limit,
      offset,
      sort: { createdAt: SortOrder.DESC },
      search: { network: { eq: network } },
    });
    const member = data?.community?.member;
    return known(member && 'consumptions' in member ? member : null);
  }

  /** Returns a member's totals of the current month. */
  async getTotalMemberConsumptions(memberId: string, communityId: string): Promise<ConsumptionTotals> {
    const network = this.getNetworkId();
    const { members } = await this.getCommunityById(communityId);
    const search = { from: thisMonth(), network: { eq: network } };
    const { data } = await this.communities.getMemberConsumptionsInRange({
      memberId,
      communityId,
      network,
      search,
      searchSubscription: { network },
      consumptionsSearch: { ...search, userId: members.find(({ id }) => id === memberId)?.userId },
    });
    const member = data?.community?.member;
    return toTotals(known(member && 'consumptions' in member ? member : null));
  }

  /** Returns the picture as a data URL; null if there is none. */
  getProfilePicture(userId: string): Promise<string | null> {
    return this.uploads.fetchPicture(userId, Math.floor(Date.now() / 1000));
  }

  private async getOwn() {
    return known((await this.communities.getAll({ network: this.getNetworkId() })).data?.me?.communities);
  }

  private getNetworkId(): string {
    const network = this.networks.current();
    if (!network) throw new Error('No network is loaded');
    return network.id;
  }
}

/** Throws if the gateway doesn't return the community or member, for example because the passenger has left the community. */
function known<T>(answer: T): NonNullable<T> {
  if (!answer) throw new GoneError('There is nothing of that name for this passenger');
  return answer;
}
