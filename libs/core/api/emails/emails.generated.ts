/*
 * Holds the typed mutations for confirming an email address and for starting a password reset.
 * Each answers with a bare boolean, so a false arrives as ordinary data and has to be checked
 * apart from request errors.
 */
import type * as Types from '../schema.generated';

import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * An index signature of never rejects any named variable at compile time. No address is sent, so
 * the server has to determine the recipient itself.
 */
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


export const SendVerifyEmailGQL: Operation<SendVerifyEmailMutation, SendVerifyEmailMutationVariables> = {
  text: 'mutation SendVerifyEmail{sendValidateEmail}',
};

export const ValidateEmailCodeGQL: Operation<ValidateEmailCodeMutation, ValidateEmailCodeMutationVariables> = {
  text: 'mutation ValidateEmailCode($code:String!){validateEmailCode(code:$code)}',
};

/**
 * The address is declared as ID, which GraphQL carries as a string, so the type alone does not
 * check that it looks like an email.
 */
export const SendResetPasswordEmailGQL: Operation<SendResetPasswordEmailMutation, SendResetPasswordEmailMutationVariables> = {
  text: 'mutation SendResetPasswordEmail($email:ID!){sendResetPasswordEmail(email:$email)}',
};
