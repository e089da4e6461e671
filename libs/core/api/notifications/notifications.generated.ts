/*
 * Pairs the text of each notification operation with the types of its variables and its answer. A
 * constant such as GetNotificationsGQL is an Operation with both types as parameters, so the
 * compiler carries them to the sender, while at run time there is only the text. Nothing here
 * compares the two when the program runs, so a field added to a text has to be added to its type
 * as well. The __typename members are optional, and the texts don't select them.
 */
import type * as Types from '../schema.generated';

import type { FragmentNotificationFragment } from '../fragments.generated';
import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * Members that may be left out match the variables declared without an exclamation mark in the
 * text. By GraphQL's rules, leaving one out leaves its argument unset, while null is passed on as
 * an explicit null.
 */
export type GetNotificationsQueryVariables = Exact<{
  sort?: Types.NotificationInboxSortInput | null | undefined;
  search?: Types.NotificationInboxSearchInput | null | undefined;
  limit?: number | null | undefined;
  offset?: number | null | undefined;
}>;


/**
 * The me object can be null, so check it before reading the inbox. The read flag belongs to the
 * inbox item and not to the notification inside it.
 */
export type GetNotificationsQuery = { me: { __typename?: 'User', notifications: { __typename?: 'NotificationInbox', notificationsInbox: Array<{ __typename?: 'NotificationInboxItem', read: boolean, notification: (
          { __typename?: 'Notification' }
          & FragmentNotificationFragment
        ) }>, pagination: { __typename?: 'Pagination', totalCount: number, hasNextPage: boolean } } } | null };

export type ReadNotificationMutationVariables = Exact<{
  readNotificationId: string;
  read?: boolean | null | undefined;
}>;


/**
 * The answer is a bare boolean and not the changed notification, so a caller that displays the
 * item has to update its own copy or load the list again.
 */
export type ReadNotificationMutation = { readNotification: boolean };

export type GetNetworkNotificationsQueryVariables = Exact<{
  networkId: string;
  search?: Types.NotificationSearchInput | null | undefined;
  sort?: Types.NotificationSortInput | null | undefined;
  limit?: number | null | undefined;
  offset?: number | null | undefined;
}>;


/**
 * Adds lines and translations to the fields of the shared fragment. Unlike the inbox answer, it
 * has no wrapper around each notification and so no read flag.
 */
export type GetNetworkNotificationsQuery = { network: { __typename?: 'Network', notifications: { __typename?: 'NotificationPage', notification: Array<(
        { __typename?: 'Notification', lines: Array<string>, translations: Array<{ __typename?: 'NotificationTranslation', content: string, title: string, languageCode: Types.LanguageCode }> }
        & FragmentNotificationFragment
      )>, pagination: { __typename?: 'Pagination', totalCount: number, hasNextPage: boolean } } } | null };

export type GetInfoTrafficSubscriptionsQueryVariables = Exact<{
  sort?: Types.InfoTrafficSubscriptionSort | null | undefined;
  search?: Types.InfoTrafficSubscriptionSearch | null | undefined;
}>;


/**
 * The name infoTrafficSubscriptions occurs twice: the outer one is a list object and the inner one
 * the array, so the items are at me.infoTrafficSubscriptions.infoTrafficSubscriptions.
 */
export type GetInfoTrafficSubscriptionsQuery = { me: { __typename?: 'User', infoTrafficSubscriptions: { __typename?: 'InfoTrafficSubscriptionList', infoTrafficSubscriptions: Array<{ __typename?: 'InfoTrafficSubscription', createdAt: string, id: string, ptObject: Types.FavoritePtObject, type: string, value: string, updatedAt: string }> } } | null };

export type CreateInfoTrafficSubscriptionMutationVariables = Exact<{
  input: Types.CreateInfoTrafficSubscriptionInput;
}>;


/**
 * Holds just id and value, so the remaining fields, such as createdAt and ptObject, come from the
 * list query.
 */
export type CreateInfoTrafficSubscriptionMutation = { createInfoTrafficSubscription: { __typename?: 'InfoTrafficSubscription', id: string, value: string } };

export type DeleteInfoTrafficSubscriptionMutationVariables = Exact<{
  deleteBookmarkId: string;
}>;


export type DeleteInfoTrafficSubscriptionMutation = { deleteBookmark: boolean };


/**
 * The asterisk, as in notificationsInbox*, follows a field whose type is an array. It isn't
 * GraphQL syntax, so the text can't be pasted into a GraphQL tool unchanged. The fragment's fields
 * are written out, which is why there is no fragments list. With limit 20 and offset 40 the
 * request skips 40 items and asks for the next 20.
 */
export const GetNotificationsGQL: Operation<GetNotificationsQuery, GetNotificationsQueryVariables> = {
  text: 'query getNotifications($sort:NotificationInboxSortInput$search:NotificationInboxSearchInput$limit:Int$offset:Int){me{notifications(sort:$sort search:$search limit:$limit offset:$offset){notificationsInbox*{notification{category content createdAt displayEnd displayStart end from{label}id link redirectToLink networks* severity start title type fullLines*{id code name textColor lineColor}}read}pagination{totalCount hasNextPage}}}}',
};

export const ReadNotificationGQL: Operation<ReadNotificationMutation, ReadNotificationMutationVariables> = {
  text: 'mutation ReadNotification($readNotificationId:ID!$read:Boolean){readNotification(id:$readNotificationId read:$read)}',
};

export const GetNetworkNotificationsGQL: Operation<GetNetworkNotificationsQuery, GetNetworkNotificationsQueryVariables> = {
  text: 'query getNetworkNotifications($networkId:ID!$search:NotificationSearchInput$sort:NotificationSortInput$limit:Int$offset:Int){network(id:$networkId){notifications(search:$search sort:$sort limit:$limit offset:$offset){notification*{category content createdAt displayEnd displayStart end from{label}id link redirectToLink networks* severity start title type fullLines*{id code name textColor lineColor}lines* translations*{content title languageCode}}pagination{totalCount hasNextPage}}}}',
};

export const GetInfoTrafficSubscriptionsGQL: Operation<GetInfoTrafficSubscriptionsQuery, GetInfoTrafficSubscriptionsQueryVariables> = {
  text: 'query getInfoTrafficSubscriptions($sort:InfoTrafficSubscriptionSort$search:InfoTrafficSubscriptionSearch){me{infoTrafficSubscriptions(sort:$sort search:$search)!{infoTrafficSubscriptions*{createdAt id ptObject type value updatedAt}}}}',
};

export const CreateInfoTrafficSubscriptionGQL: Operation<CreateInfoTrafficSubscriptionMutation, CreateInfoTrafficSubscriptionMutationVariables> = {
  text: 'mutation CreateInfoTrafficSubscription($input:CreateInfoTrafficSubscriptionInput!){createInfoTrafficSubscription(input:$input){id value}}',
};

/**
 * The operation name and the root field differ: the answer is read from deleteBookmark, and the id
 * travels as deleteBookmarkId.
 */
export const DeleteInfoTrafficSubscriptionGQL: Operation<DeleteInfoTrafficSubscriptionMutation, DeleteInfoTrafficSubscriptionMutationVariables> = {
  text: 'mutation DeleteInfoTrafficSubscription($deleteBookmarkId:ID!){deleteBookmark(id:$deleteBookmarkId)}',
};
