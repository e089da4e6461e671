/*
 * Pairs the text of each shop query with the TypeScript types of its variables and result through
 * an Operation constant. The types vanish at compile time, so the compiler can't compare a query
 * string with its types: change both together. In the texts, a * after a field goes with a
 * non-null array in the result type and a ! after a field with a non-null object; the * isn't
 * standard GraphQL.
 */
import type * as Types from '../schema.generated';

import type { FragmentShopsServicesFragment, FragmentOrderFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentLine, fragmentOrder, fragmentPayments, fragmentShopsServices } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type ShopsFromServiceQueryVariables = Exact<{
  networkId: string;
  serviceId: string;
}>;


/**
 * A null network, a null service and an empty shops array are separate outcomes. The fee cap can
 * also be missing in two ways: customFields is null, or cappedServiceFees inside it is.
 */
export type ShopsFromServiceQuery = { network: { __typename?: 'Network', service: { __typename?: 'Service', shops: Array<{ __typename?: 'Shop', id: string, customFields: { __typename?: 'ShopCustomFields', cappedServiceFees: number | null } | null }> } | null } | null };

export type GetShopExistQueryVariables = Exact<{
  shopId: string;
}>;


/**
 * Existence is read from null, as there is no boolean: shop is either an object with its id or
 * null.
 */
export type GetShopExistQuery = { shop: { __typename?: 'Shop', id: string } | null };

export type ActiveShopFromServiceQueryVariables = Exact<{
  shopId: string;
  withActiveOrder: boolean;
  options?: Types.CollectionListOptionsArgs | null | undefined;
}>;


/**
 * activeOrder is optional because the query includes it on demand. With withActiveOrder false the
 * key is absent (undefined); with true it holds an order or null.
 */
export type ActiveShopFromServiceQuery = { shop: (
    { __typename?: 'Shop', activeOrder?: (
      { __typename?: 'Order', promotions: Array<{ __typename?: 'Promotion', id: string, enabled: boolean, endsAt: string | null, createdAt: string, couponCode: string | null }> }
      & FragmentOrderFragment
    ) | null }
    & FragmentShopsServicesFragment
  ) | null };

export type GetProductVariantsQueryVariables = Exact<{
  shopId: string;
  options?: Types.ProductVariantListOptionsArgs | null | undefined;
}>;


/**
 * Only items are selected, without a total, so a caller can't tell from the result whether more
 * variants exist.
 */
export type GetProductVariantsQuery = { shop: { __typename?: 'Shop', productVariants: { __typename?: 'ProductVariantList', items: Array<{ __typename?: 'ProductVariant', id: string, name: string, translations: Array<{ __typename?: 'ProductVariantTranslation', id: string, languageCode: Types.LanguageCode, name: string }> }> } } | null };


export const ShopsFromServiceGQL: Operation<ShopsFromServiceQuery, ShopsFromServiceQueryVariables> = {
  text: 'query shopsFromService($networkId:ID!$serviceId:ID!){network(id:$networkId){service(id:$serviceId){shops*{id customFields{cappedServiceFees}}}}}',
};

export const GetShopExistGQL: Operation<GetShopExistQuery, GetShopExistQueryVariables> = {
  text: 'query getShopExist($shopId:ID!){shop(shopId:$shopId){id}}',
};

/**
 * options isn't read in this text itself, so it can take effect only inside a spread fragment.
 * fragmentLine and fragmentPayments aren't spread here directly either; GraphQL needs a definition
 * for nested fragments too, so check the other fragments before shortening the list.
 */
export const ActiveShopFromServiceGQL: Operation<ActiveShopFromServiceQuery, ActiveShopFromServiceQueryVariables> = {
  text: 'query activeShopFromService($shopId:ID!$withActiveOrder:Boolean!$options:CollectionListOptionsArgs){shop(shopId:$shopId){...fragmentShopsServices activeOrder@include(if:$withActiveOrder){...fragmentOrder promotions*{id enabled endsAt createdAt couponCode}}}}',
  fragments: [fragmentLine, fragmentOrder, fragmentPayments, fragmentShopsServices],
};

export const GetProductVariantsGQL: Operation<GetProductVariantsQuery, GetProductVariantsQueryVariables> = {
  text: 'query GetProductVariants($shopId:ID!$options:ProductVariantListOptionsArgs){shop(shopId:$shopId){productVariants(options:$options)!{items*{id name translations*{id languageCode name}}}}}',
};
