import type * as Types from '../schema.generated';

import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type GetConsumptionsQueryVariables = Exact<{
  limit?: number | null | undefined;
  offset?: number | null | undefined;
  sort?: Types.ConsumptionsSort | null | undefined;
  search?: Types.ConsumptionsSearchByUserInput | null | undefined;
}>;


export type GetConsumptionsQuery = { me: { __typename?: 'User', consumptions: { __typename?: 'ConsumptionPage', consumptions: Array<{ __typename?: 'Consumption', id: string, updatedAt: string, createdAt: string, distance: number | null, duration: number | null, price: number | null, status: string, title: { __typename?: 'TemplateText', text: string | null, vars: Array<{ __typename?: 'TemplateVariable', key: string, value: string }> }, label: { __typename?: 'TemplateText', text: string | null, vars: Array<{ __typename?: 'TemplateVariable', key: string, value: string }> }, ticket: { __typename?: 'Ticket', id: string } | null, invoice: { __typename?: 'Invoice', pdf: string | null } | null, transportInfo:
          | { __typename?: 'BikeSharing', exceptionalFees: number | null }
          | { __typename?: 'CarCharging', energy: number | null, kwhPrice: number | null, locationLabel: string | null, stationLabel: string | null, evseLabel: string | null }
          | { __typename?: 'CarSharing', exceptionalFees: number | null, vehicleName: string | null }
          | { __typename?: 'PublicTransport', name: string, passengers: number, translations: Array<{ __typename?: 'PublicTransportTranslation', languageCode: Types.LanguageCode, name: string }> }
         | null, from: { __typename?: 'ConsumptionPlace', date: string, id: string | null, label: string | null, location: { type: 'Point'; coordinates: [longitude: number, latitude: number] } | null }, to: { __typename?: 'ConsumptionPlace', date: string, id: string | null, label: string | null, location: { type: 'Point'; coordinates: [longitude: number, latitude: number] } | null } | null, order: { __typename?: 'Order', id: string, currencyCode: string, total: number, totalWithTax: number, invoice: { __typename?: 'Invoice', pdf: string | null } | null } | null, network: { __typename?: 'Network', id: string }, service: { __typename?: 'Service', id: string } }>, pagination: { __typename?: 'Pagination', limit: number, offset: number, totalCount: number, hasNextPage: boolean } } } | null };

export type GetTotalConsumptionsQueryVariables = Exact<{
  search?: Types.ConsumptionsSearchByUserInput | null | undefined;
  searchSubscription?: Types.ServiceSubscriptionsInput | null | undefined;
  consumptionsSearch?: Types.ConsumptionsSearchByServiceInput | null | undefined;
}>;


export type GetTotalConsumptionsQuery = { me: { __typename?: 'User', consumptions: { __typename?: 'ConsumptionPage', pagination: { __typename?: 'Pagination', totalCount: number }, consumptions: Array<{ __typename?: 'Consumption', price: number | null }> }, serviceSubscriptions: Array<{ __typename?: 'ServiceSubscription', service: { __typename?: 'Service', id: string, name: string, enabled: boolean, consumptions: { __typename?: 'ConsumptionPage', pagination: { __typename?: 'Pagination', totalCount: number }, consumptions: Array<{ __typename?: 'Consumption', price: number | null }> } } }> } | null };


export const GetConsumptionsGQL: Operation<GetConsumptionsQuery, GetConsumptionsQueryVariables> = {
  text: 'query getConsumptions($limit:Int$offset:Int$sort:ConsumptionsSort$search:ConsumptionsSearchByUserInput){me{consumptions(limit:$limit offset:$offset sort:$sort search:$search){consumptions{id title{vars{key value}text}label{vars{key value}text}ticket{id}invoice{pdf}updatedAt createdAt transportInfo{...on PublicTransport{name passengers translations{languageCode name}}...on CarSharing{exceptionalFees vehicleName}...on BikeSharing{exceptionalFees}...on CarCharging{energy kwhPrice locationLabel stationLabel evseLabel}}distance duration from{date id label location}to{date id label location}price order{id currencyCode total totalWithTax invoice{pdf}}network{id}service{id}status}pagination{limit offset totalCount hasNextPage}}}}',
};

export const GetTotalConsumptionsGQL: Operation<GetTotalConsumptionsQuery, GetTotalConsumptionsQueryVariables> = {
  text: 'query getTotalConsumptions($search:ConsumptionsSearchByUserInput$searchSubscription:ServiceSubscriptionsInput$consumptionsSearch:ConsumptionsSearchByServiceInput){me{consumptions(search:$search){pagination{totalCount}consumptions{price}}serviceSubscriptions(search:$searchSubscription){service{consumptions(search:$consumptionsSearch){pagination{totalCount}consumptions{price}}id name enabled}}}}',
};