import type * as Types from '../schema.generated';

import { Mutation } from 'apollo-angular';
import { documentOf } from '../document';
/** Internal type. DO NOT USE DIRECTLY. */
type Exact<T extends { [key: string]: unknown }> = { [K in keyof T]: T[K] };
/** Internal type. DO NOT USE DIRECTLY. */
export type Incremental<T> = T | { [P in keyof T]?: P extends ' $fragmentName' | '__typename' ? T[P] : never };
export type EnrollmentMutationVariables = Exact<{
  deviceId: string;
  deviceKey: string;
  deviceKeyExpiration: string;
  signature: string;
  service: string;
}>;


export type EnrollmentMutation = { enrollment: { __typename?: 'Enrollment', enrollment: unknown } | null };


export class EnrollmentGQL extends Mutation<EnrollmentMutation, EnrollmentMutationVariables> {
  override readonly document = documentOf('mutation Enrollment($deviceId:String!$deviceKey:String!$deviceKeyExpiration:DateTimeOffset!$signature:String!$service:String!){enrollment(deviceId:$deviceId deviceKey:$deviceKey deviceKeyExpiration:$deviceKeyExpiration signature:$signature service:$service){enrollment}}');
}