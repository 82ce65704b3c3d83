import { createDocument } from '@/records/loyalty/createDocument';
import {
  customerFragment,
  quarterlyDiscountFragment,
  specialFeaturesFragment,
} from '@/records/loyalty/customer';
import type { Documents } from './customer.generated';

export const currentCustomerQuery: Documents['currentCustomerQuery'] = createDocument(
  `query currentCustomer {
  currentCustomer { ...VoskCustomer }
}`,
  customerFragment,
);

export const customerUpdateMutation: Documents['customerUpdateMutation'] = createDocument(
  `mutation customerUpdate($input: CustomerUpdateInput!) {
  customerUpdate(input: $input) { customer { ...VoskCustomer } }
}`,
  customerFragment,
);

/** Requests to merge the points of another account into the member's. */
export const mergeRequestMutation: Documents['mergeRequestMutation'] = createDocument(
  `mutation mergeRequest($input: MergeRequestInput!) {
  mergeRequest(input: $input) { customer { ...VoskCustomer } }
}`,
  customerFragment,
);

export const quarterlyDiscountQuery: Documents['quarterlyDiscountQuery'] = createDocument(
  `query quarterlyDiscount {
  quarterlyDiscount: currentCustomer { ...QuarterlyDiscount }
}`,
  quarterlyDiscountFragment,
);

export const specialFeaturesQuery: Documents['specialFeaturesQuery'] = createDocument(
  `query specialFeatures {
  specialFeatures: currentCustomer { ...SpecialFeatures }
}`,
  specialFeaturesFragment,
);
