import type * as Types from '../schema.generated';

import { Mutation, Query } from 'apollo-angular';
import { documentOf } from '../document';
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


export type FavoritesQuery = { user: { __typename?: 'User', favorites: { __typename?: 'FavoritePage', favorites: Array<{ __typename?: 'Favorite', id: string, createdAt: string, type: string, updatedAt: string, fullValue: unknown, ptObject: Types.FavoritePtObject, network: string }>, pagination: { __typename?: 'Pagination', totalCount: number, hasNextPage: boolean } } } | null };

export type CreateFavoriteMutationVariables = Exact<{
  input: Types.CreateFavoriteInput;
}>;


export type CreateFavoriteMutation = { createFavorite: { __typename?: 'Favorite', createdAt: string, id: string, network: string, ptObject: Types.FavoritePtObject, type: string, updatedAt: string } };

export type DeleteBookmarkMutationVariables = Exact<{
  deleteBookmarkId: string;
}>;


export type DeleteBookmarkMutation = { deleteBookmark: boolean };


export class FavoritesGQL extends Query<FavoritesQuery, FavoritesQueryVariables> {
  override readonly document = documentOf('query Favorites($userId:String!$offset:Int$limit:Int$search:FavoriteSearch){user(userId:$userId){favorites(offset:$offset limit:$limit search:$search){favorites{id createdAt type updatedAt fullValue ptObject network}pagination{totalCount hasNextPage}}}}');
}

export class CreateFavoriteGQL extends Mutation<CreateFavoriteMutation, CreateFavoriteMutationVariables> {
  override readonly document = documentOf('mutation CreateFavorite($input:CreateFavoriteInput!){createFavorite(input:$input){createdAt id network ptObject type updatedAt}}');
}

export class DeleteBookmarkGQL extends Mutation<DeleteBookmarkMutation, DeleteBookmarkMutationVariables> {
  override readonly document = documentOf('mutation DeleteBookmark($deleteBookmarkId:ID!){deleteBookmark(id:$deleteBookmarkId)}');
}