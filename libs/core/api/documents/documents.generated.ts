/*
 * Holds the typed operations for a user's documents and for the document types a network's
 * profiles demand. The user's own documents hang on me, while the requirements hang on a network,
 * so comparing what is needed with what was handed in takes both queries. Document type is the
 * value the two sides can be matched on.
 */
import type * as Types from '../schema.generated';

import type { FragmentDocumentsFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentDocuments } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type GetDocumentsQueryVariables = Exact<{
  networks?: Array<string> | null | undefined;
}>;


export type GetDocumentsQuery = { me: { __typename?: 'User', documents: Array<(
      { __typename?: 'Document' }
      & FragmentDocumentsFragment
    )> } | null };

export type AddDocumentMutationVariables = Exact<{
  input: Types.DocumentAddInput;
}>;


/**
 * Describes the stored files by name, extension and size, without their content. The status comes
 * back as well, so the caller can show it without reading the list again; note can be null.
 */
export type AddDocumentMutation = { addDocument: { __typename?: 'Document', id: string, status: Types.DocumentStatus, type: Types.DocumentType, note: string | null, files: Array<{ __typename?: 'DocumentFile', filename: string, extension: string, size: number }> } };

export type GetRequiredDocumentsByProfilesQueryVariables = Exact<{
  networkId: string;
  ids?: Array<string> | null | undefined;
}>;


/**
 * Requirements stay grouped by profile, and nothing in the query merges them. If two profiles both
 * require the same type, it appears twice, so a combined checklist has to remove duplicates by
 * config id or type.
 */
export type GetRequiredDocumentsByProfilesQuery = { network: { __typename?: 'Network', profiles: Array<{ __typename?: 'NetworkProfile', requiredDocumentTypes: Array<{ __typename?: 'RequiredDocumentType', config: { __typename?: 'DocumentConfig', id: string, type: Types.DocumentType } }> }> } | null };


export const GetDocumentsGQL: Operation<GetDocumentsQuery, GetDocumentsQueryVariables> = {
  text: 'query getDocuments($networks:[String!]){me{documents(networks:$networks)*{...fragmentDocuments}}}',
  fragments: [fragmentDocuments],
};

/**
 * Selects its fields directly instead of using fragmentDocuments, so a change to that fragment
 * does not reach this answer.
 */
export const AddDocumentGQL: Operation<AddDocumentMutation, AddDocumentMutationVariables> = {
  text: 'mutation addDocument($input:DocumentAddInput!){addDocument(input:$input){id files*{filename extension size}status type note}}',
};

export const GetRequiredDocumentsByProfilesGQL: Operation<GetRequiredDocumentsByProfilesQuery, GetRequiredDocumentsByProfilesQueryVariables> = {
  text: 'query getRequiredDocumentsByProfiles($networkId:ID!$ids:[ID!]){network(id:$networkId){profiles(ids:$ids)*{requiredDocumentTypes*{config{id type}}}}}',
};
