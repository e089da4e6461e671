/*
 * Pairs three fare queries with the types of their variables and answers. Two return bare place
 * names and the third returns whole fares with the variant to sell. Each starts from a shop that
 * may be null, so callers check that before reading further.
 */
import type * as Types from '../schema.generated';

import type { FragmentSoldVariantFragment } from '../fragments.generated';
import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * As every key is optional, `send` makes the whole variables argument optional as well.
 */
export type GetFaresOriginsQueryVariables = Exact<{
  shopId?: string | null | undefined;
  search?: Types.FaresSourceSearchInput | null | undefined;
  limit?: number | null | undefined;
}>;


/**
 * Inside a shop the list itself is never null; no match can only show as an empty array.
 */
export type GetFaresOriginsQuery = { shop: { __typename?: 'Shop', faresOrigins: Array<string> } | null };

export type GetFaresDestinationsQueryVariables = Exact<{
  shopId?: string | null | undefined;
  search?: Types.FaresSourceSearchInput | null | undefined;
  limit?: number | null | undefined;
}>;


export type GetFaresDestinationsQuery = { shop: { __typename?: 'Shop', faresDestinations: Array<string> } | null };

/**
 * Takes another search input type than the two place queries and has no limit, so a search object
 * built for those isn't interchangeable with this one.
 */
export type GetFaresSuggestionsQueryVariables = Exact<{
  shopId?: string | null | undefined;
  search?: Types.FaresSearchInput | null | undefined;
}>;


/**
 * Both `shop` and `fares` can be null, so the list is reached as `shop?.fares?.fares`. The
 * variant's sale fields come from FragmentSoldVariantFragment, and only the product part is
 * spelled out here.
 */
export type GetFaresSuggestionsQuery = { shop: { __typename?: 'Shop', fares: { __typename?: 'FareList', fares: Array<{ __typename?: 'Fare', id: string, origin: string, destination: string, customPrice: number, productVariant: (
          { __typename?: 'ProductVariant', product: { __typename?: 'Product', id: string, slug: string, description: string, assets: Array<{ __typename?: 'Asset', source: string }>, customFields: { __typename?: 'ProductCustomFields', paymentTypes: Array<string> | null, autoActivation: boolean | null, profiles: Array<string> | null, conditions: string | null, minPassengers: number | null, maxPassengers: number | null, quantityAsPassengers: boolean | null, ageFrom: number | null, ageUntil: number | null, type: string | null } | null, translations: Array<{ __typename?: 'ProductTranslation', languageCode: Types.LanguageCode, description: string }> } }
          & FragmentSoldVariantFragment
        ) }> } | null } | null };


export const GetFaresOriginsGQL: Operation<GetFaresOriginsQuery, GetFaresOriginsQueryVariables> = {
  text: 'query getFaresOrigins($shopId:ID$search:FaresSourceSearchInput$limit:Int){shop(shopId:$shopId){faresOrigins(search:$search limit:$limit)*}}',
};

export const GetFaresDestinationsGQL: Operation<GetFaresDestinationsQuery, GetFaresDestinationsQueryVariables> = {
  text: 'query getFaresDestinations($shopId:ID$search:FaresSourceSearchInput$limit:Int){shop(shopId:$shopId){faresDestinations(search:$search limit:$limit)*}}',
};

/**
 * Selects the fields of FragmentSoldVariantFragment inline instead of spreading a fragment. A
 * field added to that type reaches this answer only if it is added to this text too.
 */
export const GetFaresSuggestionsGQL: Operation<GetFaresSuggestionsQuery, GetFaresSuggestionsQueryVariables> = {
  text: 'query getFaresSuggestions($shopId:ID$search:FaresSearchInput){shop(shopId:$shopId){fares(search:$search){fares*{id origin destination customPrice productVariant{id assets*{source}currencyCode name price priceWithTax translations*{id languageCode name}productId sku customFields{dateFrom dateUntil publicationDateFrom publicationDateUntil externalId position}product{id slug assets*{source}customFields{paymentTypes autoActivation profiles conditions minPassengers maxPassengers quantityAsPassengers ageFrom ageUntil type}description translations*{languageCode description}}}}}}}',
};
