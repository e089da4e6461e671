/*
 * Defines a mutation without variables that answers with a plain boolean, plus the types that go
 * with it.
 */
import type * as Types from '../schema.generated';

import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * The never value type rejects any named variable, so the object to pass is an empty one.
 */
export type SendValidatePhoneSmsMutationVariables = Exact<{ [key: string]: never; }>;


export type SendValidatePhoneSmsMutation = { sendValidatePhoneSms: boolean };


export const SendValidatePhoneSmsGQL: Operation<SendValidatePhoneSmsMutation, SendValidatePhoneSmsMutationVariables> = {
  text: 'mutation sendValidatePhoneSms{sendValidatePhoneSms}',
};
