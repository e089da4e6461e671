import type * as Types from '../schema.generated';

import { Mutation } from 'apollo-angular';
import { documentOf } from '../document';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type SendVerifyEmailMutationVariables = Exact<{ [key: string]: never; }>;


export type SendVerifyEmailMutation = { sendValidateEmail: boolean };

export type ValidateEmailCodeMutationVariables = Exact<{
  code: string;
}>;


export type ValidateEmailCodeMutation = { validateEmailCode: boolean };

export type SendResetPasswordEmailMutationVariables = Exact<{
  email: string;
}>;


export type SendResetPasswordEmailMutation = { sendResetPasswordEmail: boolean };


export class SendVerifyEmailGQL extends Mutation<SendVerifyEmailMutation, SendVerifyEmailMutationVariables> {
  override readonly document = documentOf('mutation SendVerifyEmail{sendValidateEmail}');
}

export class ValidateEmailCodeGQL extends Mutation<ValidateEmailCodeMutation, ValidateEmailCodeMutationVariables> {
  override readonly document = documentOf('mutation ValidateEmailCode($code:String!){validateEmailCode(code:$code)}');
}

export class SendResetPasswordEmailGQL extends Mutation<SendResetPasswordEmailMutation, SendResetPasswordEmailMutationVariables> {
  override readonly document = documentOf('mutation SendResetPasswordEmail($email:ID!){sendResetPasswordEmail(email:$email)}');
}