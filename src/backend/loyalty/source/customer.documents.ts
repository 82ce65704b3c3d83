import { customerFragment, quarterlyDiscountFragment, specialFeaturesFragment } from '@/records/loyalty';
import { createDocument } from '@/records/loyalty/createDocument';

export const currentCustomerQuery = createDocument(
  `query currentCustomer {
  currentCustomer { ...VoskCustomer }
}`,
  customerFragment,
);

export const customerUpdateMutation = createDocument(
  `mutation customerUpdate($input: CustomerUpdateInput!) {
  customerUpdate(input: $input) { customer { ...VoskCustomer } }
}`,
  customerFragment,
);

export const mergeRequestMutation = createDocument(
  `mutation mergeRequest($input: MergeRequestInput!) {
  mergeRequest(input: $input) { customer { ...VoskCustomer } }
}`,
  customerFragment,
);

export const quarterlyDiscountQuery = createDocument(
  `query quarterlyDiscount {
  quarterlyDiscount: currentCustomer { ...QuarterlyDiscount }
}`,
  quarterlyDiscountFragment,
);

export const specialFeaturesQuery = createDocument(
  `query specialFeatures {
  specialFeatures: currentCustomer { ...SpecialFeatures }
}`,
  specialFeaturesFragment,
);
