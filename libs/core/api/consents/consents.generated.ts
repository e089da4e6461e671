import type * as Types from '../schema.generated';

import type { FragmentConsentsFragment } from '../fragments.generated';
import { Mutation, Query } from 'apollo-angular';
import { documentOf } from '../document';
import { fragmentConsents } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type GetConsentsQueryVariables = Exact<{
  input?: Types.ConsentsInput | null | undefined;
}>;


export type GetConsentsQuery = { me: { __typename?: 'User', consents: Array<(
      { __typename?: 'Consent' }
      & FragmentConsentsFragment
    )> } | null };

export type CreateConsentMutationVariables = Exact<{
  agreementId: string;
  consent: boolean;
}>;


export type CreateConsentMutation = { createConsent: { __typename?: 'Consent', id: string } };


export class GetConsentsGQL extends Query<GetConsentsQuery, GetConsentsQueryVariables> {
  override readonly document = documentOf('query getConsents($input:ConsentsInput){me{consents(input:$input){...fragmentConsents}}}', [fragmentConsents]);
}

export class CreateConsentGQL extends Mutation<CreateConsentMutation, CreateConsentMutationVariables> {
  override readonly document = documentOf('mutation CreateConsent($agreementId:ID!$consent:Boolean!){createConsent(agreementId:$agreementId consent:$consent){id}}');
}