/*
 * Holds the typed operations for listing the current user's consents and for recording an answer
 * to an agreement. The list hangs on me, which can be null, and takes its fields from a shared
 * fragment.
 */
import type * as Types from '../schema.generated';

import type { FragmentConsentsFragment } from '../fragments.generated';
import type { Operation } from '../operation';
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

/**
 * Acceptance and refusal use the same mutation: the boolean carries the answer, so false is a real
 * value to send and not a missing one.
 */
export type CreateConsentMutationVariables = Exact<{
  agreementId: string;
  consent: boolean;
}>;


/**
 * Returns just the id, so the stored state has to be read again through the list.
 */
export type CreateConsentMutation = { createConsent: { __typename?: 'Consent', id: string } };


export const GetConsentsGQL: Operation<GetConsentsQuery, GetConsentsQueryVariables> = {
  text: 'query getConsents($input:ConsentsInput){me{consents(input:$input)*{...fragmentConsents}}}',
  fragments: [fragmentConsents],
};

export const CreateConsentGQL: Operation<CreateConsentMutation, CreateConsentMutationVariables> = {
  text: 'mutation CreateConsent($agreementId:ID!$consent:Boolean!){createConsent(agreementId:$agreementId consent:$consent){id}}',
};
