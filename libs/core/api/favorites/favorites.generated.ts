/*
 * Pairs the favorites query and the two mutations with the types of their variables and answers.
 * The list is paged and hangs under a user that may be null.
 */
import type * as Types from '../schema.generated';

import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type FavoritesQueryVariables = Exact<{
  userId: string;
  offset?: number | null | undefined;
  limit?: number | null | undefined;
  search?: Types.FavoriteSearch | null | undefined;
}>;


/**
 * `fullValue` is `unknown` and must be narrowed before use. A user without favorites gives an
 * empty array, while an absent user gives null one level higher.
 */
export type FavoritesQuery = { user: { __typename?: 'User', favorites: { __typename?: 'FavoritePage', favorites: Array<{ __typename?: 'Favorite', id: string, createdAt: string, type: string, updatedAt: string, fullValue: unknown, ptObject: Types.FavoritePtObject, network: string }>, pagination: { __typename?: 'Pagination', totalCount: number, hasNextPage: boolean } } } | null };

export type CreateFavoriteMutationVariables = Exact<{
  input: Types.CreateFavoriteInput;
}>;


/**
 * Lacks the `fullValue` that list entries carry, so a created favorite can't be put into a
 * FavoritesQuery list as it is.
 */
export type CreateFavoriteMutation = { createFavorite: { __typename?: 'Favorite', createdAt: string, id: string, network: string, ptObject: Types.FavoritePtObject, type: string, updatedAt: string } };

export type DeleteBookmarkMutationVariables = Exact<{
  deleteBookmarkId: string;
}>;


/**
 * A bare boolean: the promise can resolve and still carry false, so check the value.
 */
export type DeleteBookmarkMutation = { deleteBookmark: boolean };


export const FavoritesGQL: Operation<FavoritesQuery, FavoritesQueryVariables> = {
  text: 'query Favorites($userId:String!$offset:Int$limit:Int$search:FavoriteSearch){user(userId:$userId){favorites(offset:$offset limit:$limit search:$search){favorites*{id createdAt type updatedAt fullValue ptObject network}pagination{totalCount hasNextPage}}}}',
};

export const CreateFavoriteGQL: Operation<CreateFavoriteMutation, CreateFavoriteMutationVariables> = {
  text: 'mutation CreateFavorite($input:CreateFavoriteInput!){createFavorite(input:$input){createdAt id network ptObject type updatedAt}}',
};

/**
 * The variable is called deleteBookmarkId but fills the argument `id`; callers must use the longer
 * name.
 */
export const DeleteBookmarkGQL: Operation<DeleteBookmarkMutation, DeleteBookmarkMutationVariables> = {
  text: 'mutation DeleteBookmark($deleteBookmarkId:ID!){deleteBookmark(id:$deleteBookmarkId)}',
};
