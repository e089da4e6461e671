/*
 * Defines the queries and mutations for user accounts, each as an Operation constant bound to a
 * variables type and a result type. Many reads go through me, which takes no id and can be null,
 * so the user comes from the request and callers must handle null first. Many mutations take an
 * explicit userId and answer with little more than an id, so changed data has to be read again
 * with a query. Shared selections come from fragments, which each constant must list if its text
 * spreads them.
 */
import type * as Types from '../schema.generated';

import type { FragmentProfilesFragment, FragmentAttributesFragment, FragmentServiceSubscriptionFragment, FragmentConsentsFragment, FragmentStatesFragment, FragmentUserStatesFragment, FragmentAddressFragment, FragmentTagsFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentAddress, fragmentAttributes, fragmentConsents, fragmentProfiles, fragmentServiceSubscription, fragmentStates, fragmentTags, fragmentUserStates } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * search is required, so a balance can't be requested without stating a search, even though the
 * result is one number.
 */
export type GetUserWalletBalanceQueryVariables = Exact<{
  search: Types.WalletOperationSearch;
}>;


export type GetUserWalletBalanceQuery = { me: { __typename?: 'User', walletBalance: number } | null };

/**
 * The network is split over two variables: network serves profiles, subscriptions and consents,
 * while networkUserState serves only userStates. Setting one doesn't affect the other.
 */
export type GetMeQueryVariables = Exact<{
  network?: string | null | undefined;
  clientId?: string | null | undefined;
  networkUserState?: string | null | undefined;
}>;


/**
 * The lists are non-null arrays, so a user without addresses or consents is expected to give an
 * empty array, not null. Once me is known to exist, they can be iterated directly.
 */
export type GetMeQuery = { me: { __typename?: 'User', id: string, firstName: string, lastName: string, email: string, profiles: Array<(
      { __typename?: 'Profile' }
      & FragmentProfilesFragment
    )>, attributes: (
      { __typename?: 'UserAttributes' }
      & FragmentAttributesFragment
    ), serviceSubscriptions: Array<(
      { __typename?: 'ServiceSubscription' }
      & FragmentServiceSubscriptionFragment
    )>, consents: Array<(
      { __typename?: 'Consent' }
      & FragmentConsentsFragment
    )>, states: (
      { __typename?: 'States' }
      & FragmentStatesFragment
    ), userStates: Array<(
      { __typename?: 'UserStates' }
      & FragmentUserStatesFragment
    )>, addresses: Array<(
      { __typename?: 'UserAddress' }
      & FragmentAddressFragment
    )> } | null };

/**
 * No variable is accepted: the attributes are those of the current user, and there is no way to
 * ask for another user's here.
 */
export type GetAttributesQueryVariables = Exact<{ [key: string]: never; }>;


export type GetAttributesQuery = { me: { __typename?: 'User', attributes: (
      { __typename?: 'UserAttributes' }
      & FragmentAttributesFragment
    ) } | null };

export type GetCertificationAttributesQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * Each entry pairs an attribute with its level. It is a list and not a keyed object, so finding
 * the level of one attribute means searching the array, and the search may find nothing.
 */
export type GetCertificationAttributesQuery = { me: { __typename?: 'User', certificationAttributes: Array<{ __typename?: 'UserCertificationAttribute', attribute: Types.CertificationAttribute, level: Types.CertificationLevelEnum }> } | null };

export type GetStatesQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * states is one object, not a list; the list called userStates is fetched by getMe only.
 */
export type GetStatesQuery = { me: { __typename?: 'User', states: (
      { __typename?: 'States' }
      & FragmentStatesFragment
    ) } | null };

export type GetProfileQueryVariables = Exact<{
  network?: string | null | undefined;
}>;


/**
 * Despite the singular operation name the result is an array, so callers must allow for none or
 * several profiles.
 */
export type GetProfileQuery = { me: { __typename?: 'User', profiles: Array<(
      { __typename?: 'Profile' }
      & FragmentProfilesFragment
    )> } | null };

/**
 * network and key are independent optional arguments of tags; either can be sent without the
 * other.
 */
export type GetTagsQueryVariables = Exact<{
  network?: string | null | undefined;
  key?: string | null | undefined;
}>;


export type GetTagsQuery = { me: { __typename?: 'User', tags: Array<(
      { __typename?: 'Tag' }
      & FragmentTagsFragment
    )> } | null };

export type GetServiceSubscriptionsQueryVariables = Exact<{ [key: string]: never; }>;


/**
 * Has the same entry shape as serviceSubscriptions in getMe, so code that handles one list can
 * handle the other.
 */
export type GetServiceSubscriptionsQuery = { me: { __typename?: 'User', serviceSubscriptions: Array<(
      { __typename?: 'ServiceSubscription' }
      & FragmentServiceSubscriptionFragment
    )> } | null };

export type UserByEmailQueryVariables = Exact<{
  email: string;
  network?: string | null | undefined;
}>;


/**
 * Exposes just the names and the id of the user found. The email isn't echoed back, so a caller
 * that needs it must keep the value it sent.
 */
export type UserByEmailQuery = { userByEmail: { __typename?: 'User', firstName: string, id: string, lastName: string } | null };

export type UserCheckQueryVariables = Exact<{
  userEmail: string;
}>;


/**
 * There are three outcomes to tell apart: userCheck null, quenvoAccount false and quenvoAccount
 * true. Reading it with optional chaining and a truthiness test merges the first two.
 */
export type UserCheckQuery = { userCheck: { __typename?: 'UserCheck', quenvoAccount: boolean } | null };

export type RegisterUserMutationVariables = Exact<{
  attributes: Types.UserAttributesArgs;
  email: string;
  firstName: string;
  lastName: string;
  password: string;
}>;


/**
 * The outcome is carried by status, with an optional message. No user id is returned, so a caller
 * that needs one has to get it from another query.
 */
export type RegisterUserMutation = { registerUser: { __typename?: 'Registration', status: Types.RegisterUserStatus, message: string | null } };

/**
 * attributes is required even when only a name or the email changes; the three plain fields may be
 * left out.
 */
export type UpdateUserMutationVariables = Exact<{
  userId: string;
  attributes: Types.UserAttributesArgs;
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
  email?: string | null | undefined;
}>;


export type UpdateUserMutation = { updateUser: { __typename?: 'ChangedUser', userId: string } };

/**
 * Takes no user id, so the server has to find the account from the request itself.
 */
export type UpdateQuenvoAccountMutationVariables = Exact<{ [key: string]: never; }>;


export type UpdateQuenvoAccountMutation = { updateQuenvoAccount: { __typename?: 'QuenvoAccount', user: { __typename?: 'User', id: string } } };

/**
 * The doubled suffix comes from an operation name that already ends in Mutation, followed by the
 * suffix used for all mutation types. The anonymize types follow the same pattern.
 */
export type PutUserProfileImgMutationMutationVariables = Exact<{
  userId: string;
  filename: string;
}>;


/**
 * Returns the id of the changed user but no picture address, so a view showing the picture needs
 * its new value from elsewhere.
 */
export type PutUserProfileImgMutationMutation = { updateUserProfilePicture: { __typename?: 'ChangedUser', userId: string } };

export type AnonymizeUserMutationMutationVariables = Exact<{
  userId: string;
  clientId?: string | null | undefined;
}>;


export type AnonymizeUserMutationMutation = { anonymizeUser: { __typename?: 'ChangedUser', userId: string } };

/**
 * Shares the CanDeleteAttribute type with the delete mutation, so a value accepted by the check
 * can be passed on unchanged.
 */
export type CanDeleteAttributeQueryVariables = Exact<{
  userId: string;
  attribute: Types.CanDeleteAttribute;
}>;


/**
 * The answer is an AttributeDeletionPermission, not a boolean like the result of the delete.
 * Compare it with the specific values of that type.
 */
export type CanDeleteAttributeQuery = { canDeleteAttribute: Types.AttributeDeletionPermission };

export type DeleteAttributeMutationVariables = Exact<{
  userId: string;
  attribute: Types.CanDeleteAttribute;
}>;


/**
 * A boolean is all that comes back; the remaining attributes have to be fetched with
 * getAttributes.
 */
export type DeleteAttributeMutation = { deleteAttribute: boolean };

export type UpdateUserActivityMutationVariables = Exact<{
  input: Types.UpdateUserActivityInput;
}>;


/**
 * user and network are plain strings here, not nested objects. Only user and lastActivity are
 * guaranteed: the device, version and state fields can each be null.
 */
export type UpdateUserActivityMutation = { updateUserActivity: { __typename?: 'UserActivity', user: string, network: string | null, lastActivity: string, lastOs: Types.DevicePlatform | null, lastOsVersion: string | null, lastAppVersion: string | null, userState: Types.NetworkUserState | null, shopState: Types.ShopUserState | null } };

/**
 * Only the code is sent, without a phone number or user id, so it can't be checked against a
 * particular number from this side.
 */
export type ValidatePhoneCodeMutationVariables = Exact<{
  code: string;
}>;


export type ValidatePhoneCodeMutation = { validatePhoneCode: boolean };

export type GetAddressesQueryVariables = Exact<{ [key: string]: never; }>;


export type GetAddressesQuery = { me: { __typename?: 'User', addresses: Array<(
      { __typename?: 'UserAddress' }
      & FragmentAddressFragment
    )> } | null };

/**
 * input is optional because the server argument is nullable, so the compiler accepts a call
 * without an address.
 */
export type CreateUserAddressMutationVariables = Exact<{
  input?: Types.UserAdressInput | null | undefined;
}>;


export type CreateUserAddressMutation = { createUserAddress: { __typename?: 'UserAddress', id: string } };

/**
 * associateUserAddressToTypesId fills the id argument of the mutation, whose result is a
 * UserAddress. associations must be an array; an empty one satisfies the type, null doesn't.
 */
export type AssociateUserAddressToTypesMutationVariables = Exact<{
  associateUserAddressToTypesId: string;
  associations: Array<Types.AddressAssociationTypeInput>;
}>;


export type AssociateUserAddressToTypesMutation = { associateUserAddressToTypes: { __typename?: 'UserAddress', id: string } };

export type UpdateAssociateUserAddressToTypesMutationVariables = Exact<{
  associateUserAddressToTypesId: string;
  associations: Array<Types.AddressAssociationTypeInput>;
}>;


/**
 * The result key is associateUserAddressToTypes, without the Update prefix, because it takes the
 * name of the server field and not of the operation.
 */
export type UpdateAssociateUserAddressToTypesMutation = { associateUserAddressToTypes: { __typename?: 'UserAddress', id: string } };

/**
 * Both the address id and the user id are required, so knowing the address alone isn't enough to
 * build the call.
 */
export type DeleteUserAddressMutationVariables = Exact<{
  deleteUserAddressId: string;
  userId: string;
}>;


export type DeleteUserAddressMutation = { deleteUserAddress: { __typename?: 'UserAddress', id: string } };

export type CanDeleteUserAddressQueryVariables = Exact<{
  addressId: string;
  userId: string;
}>;


/**
 * A permission value is returned instead of a boolean, as with attributes, but of its own type,
 * AddressDeletionPermission.
 */
export type CanDeleteUserAddressQuery = { canDeleteUserAddress: Types.AddressDeletionPermission };

/**
 * A subscription is addressed by user, network and service together; its own id isn't an input and
 * appears only in the result.
 */
export type UpdateSubscriptionStateMutationVariables = Exact<{
  userId: string;
  network: string;
  service: string;
  newState: Types.ServiceSubscriptionState;
}>;


export type UpdateSubscriptionStateMutation = { updateSubscriptionState: { __typename?: 'ServiceSubscription', id: string } };


export const GetUserWalletBalanceGQL: Operation<GetUserWalletBalanceQuery, GetUserWalletBalanceQueryVariables> = {
  text: 'query getUserWalletBalance($search:WalletOperationSearch!){me{walletBalance(search:$search)}}',
};

/**
 * One request collects most of the profile data, but no tags, which explains why fragmentTags
 * isn't listed; getTags fetches them. clientId narrows only the consents, and attributes, states
 * and addresses take no filter at all. A further spread added to this text needs its fragment in
 * the list as well.
 */
export const GetMeGQL: Operation<GetMeQuery, GetMeQueryVariables> = {
  text: 'query getMe($network:ID$clientId:ID$networkUserState:String){me{id firstName lastName email profiles(network:$network)*{...fragmentProfiles}attributes{...fragmentAttributes}serviceSubscriptions(search:{network:$network})*{...fragmentServiceSubscription}consents(input:{clientId:$clientId network:$network})*{...fragmentConsents}states{...fragmentStates}userStates(network:$networkUserState)*{...fragmentUserStates}addresses*{...fragmentAddress}}}',
  fragments: [fragmentAddress, fragmentAttributes, fragmentConsents, fragmentProfiles, fragmentServiceSubscription, fragmentStates, fragmentUserStates],
};

export const GetAttributesGQL: Operation<GetAttributesQuery, GetAttributesQueryVariables> = {
  text: 'query getAttributes{me{attributes{...fragmentAttributes}}}',
  fragments: [fragmentAttributes],
};

/**
 * attribute and level are selected without sub-fields, so they arrive as plain values and no
 * fragment is involved.
 */
export const GetCertificationAttributesGQL: Operation<GetCertificationAttributesQuery, GetCertificationAttributesQueryVariables> = {
  text: 'query getCertificationAttributes{me{certificationAttributes*{attribute level}}}',
};

export const GetStatesGQL: Operation<GetStatesQuery, GetStatesQueryVariables> = {
  text: 'query getStates{me{states{...fragmentStates}}}',
  fragments: [fragmentStates],
};

/**
 * Filters profiles by network just as getMe does and spreads the same fragment, so its result can
 * replace the profiles part of a loaded user.
 */
export const GetProfileGQL: Operation<GetProfileQuery, GetProfileQueryVariables> = {
  text: 'query getProfile($network:ID){me{profiles(network:$network)*{...fragmentProfiles}}}',
  fragments: [fragmentProfiles],
};

export const GetTagsGQL: Operation<GetTagsQuery, GetTagsQueryVariables> = {
  text: 'query getTags($network:ID$key:String){me{tags(network:$network key:$key)*{...fragmentTags}}}',
  fragments: [fragmentTags],
};

/**
 * Passes no search argument, whereas getMe restricts the list to its network variable. The two can
 * therefore return different sets for the same user.
 */
export const GetServiceSubscriptionsGQL: Operation<GetServiceSubscriptionsQuery, GetServiceSubscriptionsQueryVariables> = {
  text: 'query getServiceSubscriptions{me{serviceSubscriptions*{...fragmentServiceSubscription}}}',
  fragments: [fragmentServiceSubscription],
};

/**
 * Here email is declared as ID! and network as String, while getMe declares network as ID.
 * Variable types have to fit the server's arguments, so don't copy declarations from one query to
 * another.
 */
export const UserByEmailGQL: Operation<UserByEmailQuery, UserByEmailQueryVariables> = {
  text: 'query UserByEmail($email:ID!$network:String){userByEmail(email:$email network:$network){firstName id lastName}}',
};

export const UserCheckGQL: Operation<UserCheckQuery, UserCheckQueryVariables> = {
  text: 'query UserCheck($userEmail:String!){userCheck(userEmail:$userEmail){quenvoAccount}}',
};

/**
 * The password and the other entries travel as variables, so the text stays constant and needs no
 * escaping of user input.
 */
export const RegisterUserGQL: Operation<RegisterUserMutation, RegisterUserMutationVariables> = {
  text: 'mutation RegisterUser($attributes:UserAttributesArgs!$email:String!$firstName:String!$lastName:String!$password:String!){registerUser(attributes:$attributes email:$email firstName:$firstName lastName:$lastName password:$password){status message}}',
};

/**
 * Selects only userId from the result; the new names, email and attributes become visible through
 * a fresh getMe.
 */
export const UpdateUserGQL: Operation<UpdateUserMutation, UpdateUserMutationVariables> = {
  text: 'mutation UpdateUser($userId:ID!$attributes:UserAttributesArgs!$firstName:String$lastName:String$email:String){updateUser(userId:$userId attributes:$attributes firstName:$firstName lastName:$lastName email:$email){userId}}',
};

export const UpdateQuenvoAccountGQL: Operation<UpdateQuenvoAccountMutation, UpdateQuenvoAccountMutationVariables> = {
  text: 'mutation updateQuenvoAccount{updateQuenvoAccount{user{id}}}',
};

/**
 * Sends a file name, not image data, so the picture itself has to reach the server by another
 * route.
 */
export const PutUserProfileImgMutationGQL: Operation<PutUserProfileImgMutationMutation, PutUserProfileImgMutationMutationVariables> = {
  text: 'mutation putUserProfileImgMutation($userId:ID!$filename:String!){updateUserProfilePicture(userId:$userId filename:$filename){userId}}',
};

/**
 * userId is required and clientId optional, so the user is named explicitly here and not taken
 * from me.
 */
export const AnonymizeUserMutationGQL: Operation<AnonymizeUserMutationMutation, AnonymizeUserMutationMutationVariables> = {
  text: 'mutation anonymizeUserMutation($userId:ID!$clientId:ID){anonymizeUser(userId:$userId clientId:$clientId){userId}}',
};

/**
 * userId is a String! here and in the delete below, although updateUser and anonymizeUser declare
 * it as ID!.
 */
export const CanDeleteAttributeGQL: Operation<CanDeleteAttributeQuery, CanDeleteAttributeQueryVariables> = {
  text: 'query CanDeleteAttribute($userId:String!$attribute:CanDeleteAttribute!){canDeleteAttribute(userId:$userId attribute:$attribute)}',
};

/**
 * Nothing ties this mutation to the permission query: it can be sent without asking first, and an
 * earlier answer may be outdated by the time it runs.
 */
export const DeleteAttributeGQL: Operation<DeleteAttributeMutation, DeleteAttributeMutationVariables> = {
  text: 'mutation DeleteAttribute($userId:String!$attribute:CanDeleteAttribute!){deleteAttribute(userId:$userId attribute:$attribute)}',
};

/**
 * Reads back the stored activity in full, so the caller can see the resulting userState and
 * shopState without another request.
 */
export const UpdateUserActivityGQL: Operation<UpdateUserActivityMutation, UpdateUserActivityMutationVariables> = {
  text: 'mutation UpdateUserActivity($input:UpdateUserActivityInput!){updateUserActivity(input:$input){user network lastActivity lastOs lastOsVersion lastAppVersion userState shopState}}',
};

export const ValidatePhoneCodeGQL: Operation<ValidatePhoneCodeMutation, ValidatePhoneCodeMutationVariables> = {
  text: 'mutation ValidatePhoneCode($code:String!){validatePhoneCode(code:$code)}',
};

/**
 * Spreads the same address fragment as getMe, which makes it the lighter way to refresh addresses
 * after creating, linking or deleting one.
 */
export const GetAddressesGQL: Operation<GetAddressesQuery, GetAddressesQueryVariables> = {
  text: 'query getAddresses{me{addresses*{...fragmentAddress}}}',
  fragments: [fragmentAddress],
};

/**
 * UserAdressInput is written with a single d in both the text and the type. It has to match the
 * server's type name, so correcting the spelling here alone breaks the mutation.
 */
export const CreateUserAddressGQL: Operation<CreateUserAddressMutation, CreateUserAddressMutationVariables> = {
  text: 'mutation createUserAddress($input:UserAdressInput){createUserAddress(input:$input){id}}',
};

/**
 * In [AddressAssociationTypeInput!]! the outer ! forbids a missing list and the inner one forbids
 * null entries.
 */
export const AssociateUserAddressToTypesGQL: Operation<AssociateUserAddressToTypesMutation, AssociateUserAddressToTypesMutationVariables> = {
  text: 'mutation associateUserAddressToTypes($associateUserAddressToTypesId:ID!$associations:[AddressAssociationTypeInput!]!){associateUserAddressToTypes(id:$associateUserAddressToTypesId associations:$associations){id}}',
};

export const UpdateAssociateUserAddressToTypesGQL: Operation<UpdateAssociateUserAddressToTypesMutation, UpdateAssociateUserAddressToTypesMutationVariables> = {
  text: 'mutation updateAssociateUserAddressToTypes($associateUserAddressToTypesId:ID!$associations:[AddressAssociationTypeInput!]!){associateUserAddressToTypes(id:$associateUserAddressToTypesId associations:$associations){id}}',
};

/**
 * The variable deleteUserAddressId is mapped to the argument id, so callers must use the long
 * name; an object with id doesn't fit the type.
 */
export const DeleteUserAddressGQL: Operation<DeleteUserAddressMutation, DeleteUserAddressMutationVariables> = {
  text: 'mutation deleteUserAddress($deleteUserAddressId:ID!$userId:ID!){deleteUserAddress(id:$deleteUserAddressId userId:$userId){id}}',
};

/**
 * Both values are ID! here, unlike the attribute check, where userId is a String!.
 */
export const CanDeleteUserAddressGQL: Operation<CanDeleteUserAddressQuery, CanDeleteUserAddressQueryVariables> = {
  text: 'query CanDeleteUserAddress($addressId:ID!$userId:ID!){canDeleteUserAddress(id:$addressId userId:$userId)}',
};

/**
 * newState is the state to reach, not a toggle, so the caller must decide on the target value.
 * Only the id is returned; the stored state has to be read through getServiceSubscriptions or
 * getMe.
 */
export const UpdateSubscriptionStateGQL: Operation<UpdateSubscriptionStateMutation, UpdateSubscriptionStateMutationVariables> = {
  text: 'mutation updateSubscriptionState($userId:ID!$network:ID!$service:ID!$newState:ServiceSubscriptionState!){updateSubscriptionState(userId:$userId network:$network service:$service newState:$newState){id}}',
};
