/*
 * Defines the mutation that creates a contact message, with its input and result types. The result
 * is not nullable, so callers get the created message without a null check.
 */
import type * as Types from '../schema.generated';

import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type CreateContactMessageMutationVariables = Exact<{
  input: Types.MessageContactCreateInput;
}>;


export type CreateContactMessageMutation = { createContactMessage: { __typename?: 'ContactMessage', id: string, title: string, content: string } };


/**
 * The whole message travels in one input object, so a new form field belongs in
 * MessageContactCreateInput and leaves this text unchanged.
 */
export const CreateContactMessageGQL: Operation<CreateContactMessageMutation, CreateContactMessageMutationVariables> = {
  text: 'mutation CreateContactMessage($input:MessageContactCreateInput!){createContactMessage(input:$input){id title content}}',
};
