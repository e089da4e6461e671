/*
 * Describes the payment operations as texts typed with their variables and answers. All of them
 * are mutations, so their texts begin with that word and isChange returns true for each. Applying
 * a coupon answers with the order and needs the shared order fragments, while the others select a
 * few fields of their own and list no fragments. The types exist only for the compiler, so they
 * have to be kept in step with the texts.
 */
import type * as Types from '../schema.generated';

import type { FragmentShopOrderFragment } from '../fragments.generated';
import type { Operation } from '../operation';
import { fragmentLine, fragmentOrder, fragmentPayments } from '../fragments.generated';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
/**
 * The coupon code is required and shopId may be left out, as in removing all order lines.
 */
export type ApplyCouponCodeMutationVariables = Exact<{
  couponCode: string;
  shopId?: string | null | undefined;
}>;


export type ApplyCouponCodeMutation = { applyCouponCode: (
    { __typename?: 'ShopOrder' }
    & FragmentShopOrderFragment
  ) };

export type CreateSecuredPaymentCardStripeMutationVariables = Exact<{
  card: Types.StripeSecuredPaymentCardInput;
  reusable: boolean;
}>;


/**
 * The answer is one of two shapes, and the caller has to find out which before using it. The text
 * doesn't select __typename, but the fields differ: status occurs only in the 3DS shape, and id
 * only in the finished card. In the first case redirectUrl and clientSecret can each be null, so
 * neither can be taken for granted.
 */
export type CreateSecuredPaymentCardStripeMutation = { createSecuredPaymentCardStripe:
    | { __typename?: 'PaymentCard3dsStripe', status: Types.PaymentCardAuthenticationStatus, redirectUrl: string | null, clientSecret: string | null }
    | { __typename?: 'PaymentCardStripe', id: string, createdAt: string, brand: string | null, isDefault: boolean, last4: string | null, label: string | null, state: Types.PaymentCardStateEnum }
   };

export type StripeSetupIntentCreateMutationVariables = Exact<{
  shopId: string;
  isDefault: boolean;
}>;


/**
 * The client secret is the one field returned, and its type doesn't allow null, unlike the
 * clientSecret of the 3DS answer above.
 */
export type StripeSetupIntentCreateMutation = { stripeSetupIntentCreate: { __typename?: 'StripeSetupIntent', clientSecret: string } };

/**
 * The long member name has to match the variable in the text exactly, because variables are
 * matched by name. In the mutation it is passed as paymentCardId.
 */
export type SetDefaultPaymentMethodMutationVariables = Exact<{
  setDefaultPaymentCardPaymentCardId2: string;
}>;


/**
 * Returns the card that was named in the call and no other. A list of cards held by the caller may
 * still show isDefault on a different card until it is loaded again.
 */
export type SetDefaultPaymentMethodMutation = { setDefaultPaymentCard: { __typename?: 'PaymentCard', id: string, psp: Types.PaymentServiceProvider, isDefault: boolean, createdAt: string, state: Types.PaymentCardStateEnum, label: string | null, brand: string | null, last4: string | null, expirationDate: string | null, expirationState: Types.PaymentCardStateExpiredEnum | null, metadata: { __typename?: 'PaymentCardMetadata', id: string | null } | null } };

export type UpdatePaymentScheduleMutationVariables = Exact<{
  updatePaymentScheduleId: string;
  input: Types.PaymentSchedulerUpdateInput;
}>;


export type UpdatePaymentScheduleMutation = { updatePaymentSchedule: { __typename?: 'PaymentScheduler', id: string, enabled: boolean } };

export type RegularizeInvoiceMutationVariables = Exact<{
  invoiceId: string;
  input: Types.InvoiceResetPaymentInput;
}>;


/**
 * A returned payment can carry an errorMessage, so getting an answer doesn't by itself mean that
 * the payment went through; look at state as well. The type of metadata is unknown, so the
 * compiler demands a check or a cast before any of its members is read.
 */
export type RegularizeInvoiceMutation = { regularizeInvoice: { __typename?: 'Payment', amount: number, errorMessage: string | null, metadata: unknown, method: string, state: string } };


export const ApplyCouponCodeGQL: Operation<ApplyCouponCodeMutation, ApplyCouponCodeMutationVariables> = {
  text: 'mutation ApplyCouponCode($couponCode:String!$shopId:ID){applyCouponCode(couponCode:$couponCode shopId:$shopId){id order{...fragmentOrder}}}',
  fragments: [fragmentLine, fragmentOrder, fragmentPayments],
};

/**
 * Uses inline fragments, the ...on parts, to select different fields for each member of the union.
 * They are part of the text itself, so the fragments list isn't needed for them.
 */
export const CreateSecuredPaymentCardStripeGQL: Operation<CreateSecuredPaymentCardStripeMutation, CreateSecuredPaymentCardStripeMutationVariables> = {
  text: 'mutation CreateSecuredPaymentCardStripe($card:StripeSecuredPaymentCardInput!$reusable:Boolean!){createSecuredPaymentCardStripe(card:$card reusable:$reusable){...on PaymentCard3dsStripe{status redirectUrl clientSecret}...on PaymentCardStripe{id createdAt brand isDefault last4 label state}}}',
};

/**
 * Declares shopId as String!, while the order operations declare theirs as ID. Both are strings in
 * TypeScript, so the compiler wouldn't notice if the two were exchanged.
 */
export const StripeSetupIntentCreateGQL: Operation<StripeSetupIntentCreateMutation, StripeSetupIntentCreateMutationVariables> = {
  text: 'mutation StripeSetupIntentCreate($shopId:String!$isDefault:Boolean!){stripeSetupIntentCreate(shopId:$shopId isDefault:$isDefault){clientSecret}}',
};

export const SetDefaultPaymentMethodGQL: Operation<SetDefaultPaymentMethodMutation, SetDefaultPaymentMethodMutationVariables> = {
  text: 'mutation setDefaultPaymentMethod($setDefaultPaymentCardPaymentCardId2:ID!){setDefaultPaymentCard(paymentCardId:$setDefaultPaymentCardPaymentCardId2){id psp isDefault createdAt state label metadata{id}brand last4 expirationDate expirationState}}',
};

export const UpdatePaymentScheduleGQL: Operation<UpdatePaymentScheduleMutation, UpdatePaymentScheduleMutationVariables> = {
  text: 'mutation UpdatePaymentSchedule($updatePaymentScheduleId:ID!$input:PaymentSchedulerUpdateInput!){updatePaymentSchedule(id:$updatePaymentScheduleId input:$input){id enabled}}',
};

export const RegularizeInvoiceGQL: Operation<RegularizeInvoiceMutation, RegularizeInvoiceMutationVariables> = {
  text: 'mutation RegularizeInvoice($invoiceId:ID!$input:InvoiceResetPaymentInput!){regularizeInvoice(id:$invoiceId input:$input){amount errorMessage metadata method state}}',
};
