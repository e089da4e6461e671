/*
 * Describes a fare lookup made in two steps. The first query sends customer, shop and journey and
 * yields a requestId; the second takes that id and returns the fares grouped by journey section.
 * The order is fixed, because the second query accepts nothing but the id.
 */
import type * as Types from '../schema.generated';

import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type GetConduentFaresRequestIdQueryVariables = Exact<{
  customerId: string;
  shopId: string;
  journey: Types.JourneyArgs;
}>;


export type GetConduentFaresRequestIdQuery = { getConduentFaresRequestId: { __typename?: 'FaresRequest', requestId: string } };

export type GetConduentFaresQueryVariables = Exact<{
  requestId: string;
}>;


/**
 * Null and an empty array are both possible, so check for null before looping. Each section can
 * offer several variants, and price and priceWithTax are separate amounts: show one or the other,
 * never their sum.
 */
export type GetConduentFaresQuery = { getConduentFares: Array<{ __typename?: 'SectionFare', sectionId: string, productVariants: Array<{ __typename?: 'ProductVariant', id: string, currencyCode: string, name: string, price: number, priceWithTax: number, translations: Array<{ __typename?: 'ProductVariantTranslation', id: string, languageCode: Types.LanguageCode, name: string }> }> }> | null };


export const GetConduentFaresRequestIdGQL: Operation<GetConduentFaresRequestIdQuery, GetConduentFaresRequestIdQueryVariables> = {
  text: 'query GetConduentFaresRequestId($customerId:ID!$shopId:ID!$journey:JourneyArgs!){getConduentFaresRequestId(customerId:$customerId shopId:$shopId journey:$journey){requestId}}',
};

export const GetConduentFaresGQL: Operation<GetConduentFaresQuery, GetConduentFaresQueryVariables> = {
  text: 'query GetConduentFares($requestId:String!){getConduentFares(requestId:$requestId){sectionId productVariants*{id currencyCode name price priceWithTax translations*{id languageCode name}}}}',
};
