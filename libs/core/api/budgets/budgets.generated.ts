/*
 * Holds the typed operations for the signed-in user's budget in a shop. Reading and setting go by
 * shop, while deleting goes by the budget's own id, which the other two return.
 */
import type * as Types from '../schema.generated';

import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type GetBudgetQueryVariables = Exact<{
  shop: string;
}>;


/**
 * Both `me` and `budget` can be null, so a missing budget is a normal answer and not an error.
 */
export type GetBudgetQuery = { me: { __typename?: 'User', budget: { __typename?: 'Budget', createdAt: string, id: string, maxAmount: number, updatedAt: string, shop: string } | null } | null };

/**
 * `maxAmount` is a number here but `Int!` in the mutation: GraphQL refuses a fraction such as
 * 12.5, which the compiler lets through.
 */
export type SetBudgetMutationVariables = Exact<{
  maxAmount: number;
  shop: string;
}>;


/**
 * Unlike the answer to the query, this one lacks `shop`.
 */
export type SetBudgetMutation = { setBudget: { __typename?: 'Budget', createdAt: string, updatedAt: string, id: string, maxAmount: number } };

/**
 * Takes the `id` of a budget, not the shop.
 */
export type DeleteBudgetMutationVariables = Exact<{
  deleteBudgetId: string;
}>;


export type DeleteBudgetMutation = { deleteBudget: { __typename?: 'Budget', id: string, maxAmount: number } };


export const GetBudgetGQL: Operation<GetBudgetQuery, GetBudgetQueryVariables> = {
  text: 'query getBudget($shop:String!){me{budget(shop:$shop){createdAt id maxAmount updatedAt shop}}}',
};

export const SetBudgetGQL: Operation<SetBudgetMutation, SetBudgetMutationVariables> = {
  text: 'mutation SetBudget($maxAmount:Int!$shop:String!){setBudget(maxAmount:$maxAmount shop:$shop){createdAt updatedAt id maxAmount}}',
};

export const DeleteBudgetGQL: Operation<DeleteBudgetMutation, DeleteBudgetMutationVariables> = {
  text: 'mutation DeleteBudget($deleteBudgetId:ID!){deleteBudget(id:$deleteBudgetId){id maxAmount}}',
};
