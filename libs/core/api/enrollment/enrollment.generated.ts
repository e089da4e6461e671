/*
 * Holds the enrollment mutation's text with the types of its variables and its answer.
 */
import type * as Types from '../schema.generated';

import type { Operation } from '../operation';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type EnrollmentMutationVariables = Exact<{
  deviceId: string;
  deviceKey: string;
  /**
   * Travels as a string but is declared DateTimeOffset in the text, for example
   * 2027-01-01T00:00:00Z.
   */
  deviceKeyExpiration: string;
  signature: string;
  service: string;
}>;


/**
 * The outer `enrollment` may be null and the inner one is `unknown`, so check the first and narrow
 * the second before use.
 */
export type EnrollmentMutation = { enrollment: { __typename?: 'Enrollment', enrollment: unknown } | null };


export const EnrollmentGQL: Operation<EnrollmentMutation, EnrollmentMutationVariables> = {
  text: 'mutation Enrollment($deviceId:String!$deviceKey:String!$deviceKeyExpiration:DateTimeOffset!$signature:String!$service:String!){enrollment(deviceId:$deviceId deviceKey:$deviceKey deviceKeyExpiration:$deviceKeyExpiration signature:$signature service:$service){enrollment}}',
};
