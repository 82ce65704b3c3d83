// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';
import type { QuarterlyDiscount, SpecialFeatures, VoskCustomer } from '@/records/loyalty/records.generated';

import type * as Types from '@/records/loyalty/schema.generated';

export type CurrentCustomerQueryVariables = object;

export type CurrentCustomerQuery = { currentCustomer: VoskCustomer | null };

export type CustomerUpdateMutationVariables = {
  input: Types.CustomerUpdateInput;
};

export type CustomerUpdateMutation = { customerUpdate: { customer: VoskCustomer | null } | null };

export type MergeRequestMutationVariables = {
  input: Types.MergeRequestInput;
};

export type MergeRequestMutation = { mergeRequest: { customer: VoskCustomer | null } | null };

export type QuarterlyDiscountQueryVariables = object;

export type QuarterlyDiscountQuery = { quarterlyDiscount: QuarterlyDiscount | null };

export type SpecialFeaturesQueryVariables = object;

export type SpecialFeaturesQuery = { specialFeatures: SpecialFeatures | null };

export type Documents = {
  currentCustomerQuery: TypedDocument<CurrentCustomerQuery, CurrentCustomerQueryVariables>;
  customerUpdateMutation: TypedDocument<CustomerUpdateMutation, CustomerUpdateMutationVariables>;
  mergeRequestMutation: TypedDocument<MergeRequestMutation, MergeRequestMutationVariables>;
  quarterlyDiscountQuery: TypedDocument<QuarterlyDiscountQuery, QuarterlyDiscountQueryVariables>;
  specialFeaturesQuery: TypedDocument<SpecialFeaturesQuery, SpecialFeaturesQueryVariables>;
};
