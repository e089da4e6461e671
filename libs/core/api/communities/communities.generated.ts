/*
 * Pairs the text of each community query and mutation with the types of its variables and its
 * result, tied together by Operation. Reads go through a community picked by network and id, or
 * through me for the list, and a null on the way means the rest of the path is absent. Members are
 * a union of Member and SimplifiedMember, and data such as consumptions, tickets and wallet
 * balance is selected on Member alone. The types vanish at run time, so a text and its types have
 * to change together.
 */
import type * as Types from '../schema.generated';

import type { FragmentConsumptionFragment, FragmentPaginationFragment, FragmentCommunityMember_Member_Fragment, FragmentCommunityMember_SimplifiedMember_Fragment, FragmentConsumptionTotalsFragment, FragmentServiceTotalsFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentServiceTotals } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * Paging works by limit and offset: limit 20 with offset 40 skips the first 40 rows and asks for
 * the next 20, and the following page starts at offset 60. Both are declared Int in the query
 * text, so a fraction compiles here but GraphQL refuses it.
 */
export type GetMemberConsumptionsQueryVariables = Exact<{
  limit?: number | null | undefined;
  offset?: number | null | undefined;
  sort?: Types.ConsumptionsSort | null | undefined;
  search?: Types.ConsumptionsSearchByUserInput | null | undefined;
  memberId: string;
  network: string;
  communityId: string;
}>;


/**
 * Three cases must be ruled out before reading consumptions: a null community, a null member, and
 * a SimplifiedMember, for which the query selects no fields. Testing for the consumptions key
 * narrows to Member; __typename is optional in the type, so it may not be there to test.
 */
export type GetMemberConsumptionsQuery = { community: { __typename?: 'Community', member:
      | { __typename?: 'Member', userId: string, id: string, firstName: string, lastName: string, consumptions: { __typename?: 'ConsumptionPage', consumptions: Array<(
            { __typename?: 'Consumption', order: { __typename?: 'Order', currencyCode: string } | null }
            & FragmentConsumptionFragment
          )>, pagination: (
            { __typename?: 'Pagination' }
            & FragmentPaginationFragment
          ) } }
      | { __typename?: 'SimplifiedMember' }
     | null } | null };

export type GetCommunityQueryVariables = Exact<{
  communityId: string;
  network: string;
}>;


/**
 * The list may mix both kinds of member. The query asks for the same five fields on each, so a
 * plain listing can treat them alike without checking the kind.
 */
export type GetCommunityQuery = { community: { __typename?: 'Community', createdAt: string, id: string, name: string, members: Array<
      | (
        { __typename?: 'Member' }
        & FragmentCommunityMember_Member_Fragment
      )
      | (
        { __typename?: 'SimplifiedMember' }
        & FragmentCommunityMember_SimplifiedMember_Fragment
      )
    > } | null };

export type GetMemberQueryVariables = Exact<{
  communityId: string;
  network: string;
  memberId: string;
  /**
   * Has to be supplied even when walletBalance is false, because the query declares it non-null,
   * although the wallet balance is the only field that uses it.
   */
  search: Types.WalletOperationSearch;
  offset?: number | null | undefined;
  networks?: Array<string> | null | undefined;
  timeFrames?: Array<Types.TicketsSearchTimeFrame> | null | undefined;
  walletBalance: boolean;
}>;


/**
 * The balance and the tickets exist on the Member branch only. Even there the balance is undefined
 * when it was not requested and tickets can be null, so a ticket count needs a fallback for both
 * the null and the SimplifiedMember case.
 */
export type GetMemberQuery = { community: { __typename?: 'Community', id: string, name: string, member:
      | (
        { __typename?: 'Member', walletBalance?: number, tickets: { __typename?: 'TicketPage', pagination: { __typename?: 'Pagination', totalCount: number } } | null }
        & FragmentCommunityMember_Member_Fragment
      )
      | (
        { __typename?: 'SimplifiedMember' }
        & FragmentCommunityMember_SimplifiedMember_Fragment
      )
     | null } | null };

export type CreateCommunityMutationVariables = Exact<{
  input: Types.CreateCommunityInput;
}>;


export type CreateCommunityMutation = { createCommunity: { __typename?: 'Community', createdAt: string, id: string, name: string } };

export type InviteMemberToCommunityMutationVariables = Exact<{
  input: Types.InviteMemberInput;
}>;


/**
 * The answer is a bare string, which is why the mutation text has no selection set after its
 * arguments.
 */
export type InviteMemberToCommunityMutation = { inviteMemberToCommunity: string };

export type UpdateCommunityMutationVariables = Exact<{
  communityId: string;
  input: Types.UpdateCommunityInput;
}>;


/**
 * Only the id comes back, so a caller that shows the community's other details must keep what it
 * sent or read the community again.
 */
export type UpdateCommunityMutation = { updateCommunity: { __typename?: 'Community', id: string } };

export type DeleteCommunityMutationVariables = Exact<{
  input: Types.DeleteCommunityInput;
}>;


export type DeleteCommunityMutation = { deleteCommunity: { __typename?: 'Community', id: string } };

export type UpdateMemberInCommunityMutationVariables = Exact<{
  input: Types.UpdateMemberInput;
}>;


/**
 * The new role is part of the answer, so a displayed list can be updated from it. The type is
 * SimplifiedMember here, even if the same person was read earlier as a Member.
 */
export type UpdateMemberInCommunityMutation = { updateMemberInCommunity: { __typename?: 'SimplifiedMember', id: string, role: Types.CommunityRole } };

export type DeleteMemberFromCommunityMutationVariables = Exact<{
  input: Types.DeleteMemberInput;
}>;


export type DeleteMemberFromCommunityMutation = { deleteMemberFromCommunity: { __typename?: 'SimplifiedMember', id: string } };

export type GetMonthMemberCommunityQueryVariables = Exact<{
  search?: Types.ConsumptionsSearchByUserInput | null | undefined;
  searchSubscription?: Types.ServiceSubscriptionsInput | null | undefined;
  /**
   * The query declares this variable but its own text does not use it, so any use has to come from
   * the attached fragmentServiceTotals.
   */
  consumptionsSearch?: Types.ConsumptionsSearchByServiceInput | null | undefined;
  network: string;
  memberId: string;
  communityId: string;
}>;


/**
 * As with the consumptions page, a SimplifiedMember arrives without any selected field, so totals
 * can be computed only after narrowing to Member.
 */
export type GetMonthMemberCommunityQuery = { community: { __typename?: 'Community', member:
      | { __typename?: 'Member', consumptions: (
          { __typename?: 'ConsumptionPage' }
          & FragmentConsumptionTotalsFragment
        ), serviceSubscriptions: Array<(
          { __typename?: 'ServiceSubscription' }
          & FragmentServiceTotalsFragment
        )> }
      | { __typename?: 'SimplifiedMember' }
     | null } | null };

export type GetCommunitiesQueryVariables = Exact<{
  network: string;
}>;


/**
 * A null me is different from an empty communities array: the first means no user was resolved,
 * the second a user without communities on that network.
 */
export type GetCommunitiesQuery = { me: { __typename?: 'User', communities: Array<{ __typename?: 'Community', id: string, name: string, createdAt: string, updatedAt: string }> } | null };


/**
 * The consumption and pagination fields are written out here instead of being spread, so no
 * fragments are attached. A field added to the fragment types must also be added to this string,
 * or the type promises a value that is never requested.
 */
export const GetMemberConsumptionsGQL: Operation<GetMemberConsumptionsQuery, GetMemberConsumptionsQueryVariables> = {
  text: 'query getMemberConsumptions($limit:Int$offset:Int$sort:ConsumptionsSort$search:ConsumptionsSearchByUserInput$memberId:ID!$network:String!$communityId:ID!){community(network:$network communityId:$communityId){member(id:$memberId){...on Member{userId id firstName lastName consumptions(limit:$limit offset:$offset sort:$sort search:$search){consumptions*{order{currencyCode}id title{vars*{key value}text}label{vars*{key value}text}ticket{id}updatedAt createdAt transportInfo{...on PublicTransport{name passengers translations*{languageCode name}}...on CarSharing{exceptionalFees vehicleName}...on BikeSharing{exceptionalFees}...on CarCharging{energy kwhPrice locationLabel stationLabel evseLabel}}distance duration from{date id label location}to{date id label location}price network{id}service{id}status}pagination{limit offset totalCount hasNextPage}}}}}}',
};

export const GetCommunityGQL: Operation<GetCommunityQuery, GetCommunityQueryVariables> = {
  text: 'query getCommunity($communityId:ID!$network:String!){community(communityId:$communityId network:$network){createdAt id name members*{...on Member{id userId firstName lastName role}...on SimplifiedMember{id userId firstName lastName role}}}}',
};

/**
 * Selects on Member twice, which GraphQL merges into one object. The ticket filter is fixed to
 * enabled and inValidation, leaving only networks, time frames and offset to the caller, and just
 * the total count is read, not the tickets.
 */
export const GetMemberGQL: Operation<GetMemberQuery, GetMemberQueryVariables> = {
  text: 'query getMember($communityId:ID!$network:String!$memberId:ID!$search:WalletOperationSearch!$offset:Int$networks:[ID!]$timeFrames:[TicketsSearchTimeFrame!]$walletBalance:Boolean!){community(communityId:$communityId network:$network){id name member(id:$memberId){...on Member{id userId firstName lastName role}...on SimplifiedMember{id userId firstName lastName role}...on Member{walletBalance(search:$search)@include(if:$walletBalance)tickets(offset:$offset sort:{createdAt:DESC}input:{enabled:true networks:$networks timeFrames:$timeFrames inValidation:true}){pagination{totalCount}}}}}}',
};

export const CreateCommunityGQL: Operation<CreateCommunityMutation, CreateCommunityMutationVariables> = {
  text: 'mutation createCommunity($input:CreateCommunityInput!){createCommunity(input:$input){createdAt id name}}',
};

export const InviteMemberToCommunityGQL: Operation<InviteMemberToCommunityMutation, InviteMemberToCommunityMutationVariables> = {
  text: 'mutation inviteMemberToCommunity($input:InviteMemberInput!){inviteMemberToCommunity(input:$input)}',
};

export const UpdateCommunityGQL: Operation<UpdateCommunityMutation, UpdateCommunityMutationVariables> = {
  text: 'mutation updateCommunity($communityId:ID!$input:UpdateCommunityInput!){updateCommunity(communityId:$communityId input:$input){id}}',
};

export const DeleteCommunityGQL: Operation<DeleteCommunityMutation, DeleteCommunityMutationVariables> = {
  text: 'mutation deleteCommunity($input:DeleteCommunityInput!){deleteCommunity(input:$input){id}}',
};

export const UpdateMemberInCommunityGQL: Operation<UpdateMemberInCommunityMutation, UpdateMemberInCommunityMutationVariables> = {
  text: 'mutation updateMemberInCommunity($input:UpdateMemberInput!){updateMemberInCommunity(input:$input){id role}}',
};

export const DeleteMemberFromCommunityGQL: Operation<DeleteMemberFromCommunityMutation, DeleteMemberFromCommunityMutationVariables> = {
  text: 'mutation deleteMemberFromCommunity($input:DeleteMemberInput!){deleteMemberFromCommunity(input:$input){id}}',
};

/**
 * The text spreads fragmentServiceTotals, so its definition has to travel in fragments; GraphQL
 * rejects a document that spreads an undefined fragment. No limit is sent with consumptions, so
 * how many prices come back is left to the server.
 */
export const GetMonthMemberCommunityGQL: Operation<GetMonthMemberCommunityQuery, GetMonthMemberCommunityQueryVariables> = {
  text: 'query getMonthMemberCommunity($search:ConsumptionsSearchByUserInput$searchSubscription:ServiceSubscriptionsInput$consumptionsSearch:ConsumptionsSearchByServiceInput$network:String!$memberId:ID!$communityId:ID!){community(network:$network communityId:$communityId){member(id:$memberId){...on Member{consumptions(search:$search){pagination{totalCount}consumptions*{price}}serviceSubscriptions(search:$searchSubscription)*{...fragmentServiceTotals}}}}}',
  fragments: [fragmentServiceTotals],
};

export const GetCommunitiesGQL: Operation<GetCommunitiesQuery, GetCommunitiesQueryVariables> = {
  text: 'query getCommunities($network:String!){me{communities(network:$network)*{id name createdAt updatedAt}}}',
};
