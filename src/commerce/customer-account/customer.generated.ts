// Written by scripts/graphqlTypes/run.ts.
import type { TypedDocument } from '@framework/storefront-api/TypedDocument';

export type CustomerAddressInput = {
  address1?: string | null | undefined;
  address2?: string | null | undefined;
  city?: string | null | undefined;
  company?: string | null | undefined;
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
  phoneNumber?: string | null | undefined;
  territoryCode?: string | null | undefined;
  zip?: string | null | undefined;
  zoneCode?: string | null | undefined;
};

export type CustomerUpdateInput = {
  firstName?: string | null | undefined;
  lastName?: string | null | undefined;
};

export type EmailMarketingState =
  | 'INVALID'
  | 'NOT_SUBSCRIBED'
  | 'PENDING'
  | 'REDACTED'
  | 'SUBSCRIBED'
  | 'UNSUBSCRIBED';

export type HasMetafieldsIdentifier = {
  key: string;
  namespace: string;
};

export type SmsMarketingState =
  | 'NOT_SUBSCRIBED'
  | 'PENDING'
  | 'REDACTED'
  | 'SUBSCRIBED'
  | 'UNSUBSCRIBED';

export type CustomerAccountAddressFragment = { id: string, firstName: string | null, lastName: string | null, name: string | null, company: string | null, address1: string | null, address2: string | null, city: string | null, zoneCode: string | null, zip: string | null, territoryCode: string | null, phoneNumber: string | null };

export type CustomerAccountCustomerAddressCreateMutationVariables = {
  address: CustomerAddressInput;
  defaultAddress?: boolean | null | undefined;
};

export type CustomerAccountCustomerAddressCreateMutation = { customerAddressCreate: { customerAddress: CustomerAccountAddressFragment | null, userErrors: Array<{ field: Array<string> | null, message: string }> } | null };

export type CustomerAccountCustomerAddressDeleteMutationVariables = {
  addressId: string;
};

export type CustomerAccountCustomerAddressDeleteMutation = { customerAddressDelete: { deletedAddressId: string | null, userErrors: Array<{ field: Array<string> | null, message: string }> } | null };

export type CustomerAccountCustomerAddressUpdateMutationVariables = {
  addressId: string;
  address?: CustomerAddressInput | null | undefined;
  defaultAddress?: boolean | null | undefined;
};

export type CustomerAccountCustomerAddressUpdateMutation = { customerAddressUpdate: { customerAddress: CustomerAccountAddressFragment | null, userErrors: Array<{ field: Array<string> | null, message: string }> } | null };

export type CustomerAccountCustomerEmailMarketingSubscribeMutationVariables = object;

export type CustomerAccountCustomerEmailMarketingSubscribeMutation = { customerEmailMarketingSubscribe: { emailAddress: { emailAddress: string | null, marketingState: EmailMarketingState } | null, userErrors: Array<{ field: Array<string> | null, message: string }> } | null };

export type CustomerAccountCustomerEmailMarketingUnsubscribeMutationVariables = object;

export type CustomerAccountCustomerEmailMarketingUnsubscribeMutation = { customerEmailMarketingUnsubscribe: { emailAddress: { emailAddress: string | null, marketingState: EmailMarketingState } | null, userErrors: Array<{ field: Array<string> | null, message: string }> } | null };

export type CustomerAccountCustomerUpdateMutationVariables = {
  input: CustomerUpdateInput;
};

export type CustomerAccountCustomerUpdateMutation = { customerUpdate: { customer: { id: string } | null, userErrors: Array<{ field: Array<string> | null, message: string }> } | null };

export type CustomerAccountFetchCustomerMetafieldsQueryVariables = {
  identifiers: ReadonlyArray<HasMetafieldsIdentifier>;
};

export type CustomerAccountFetchCustomerMetafieldsQuery = { customer: { metafields: Array<{ namespace: string, key: string, value: string } | null> } };

export type CustomerAccountFetchCustomerQueryVariables = object;

export type CustomerAccountFetchCustomerQuery = { customer: { id: string, firstName: string | null, lastName: string | null, displayName: string, emailAddress: { emailAddress: string | null, marketingState: EmailMarketingState } | null, phoneNumber: { phoneNumber: string, marketingState: SmsMarketingState } | null } };

export type CustomerAccountFetchCustomerTagsQueryVariables = object;

export type CustomerAccountFetchCustomerTagsQuery = { customer: { tags: Array<string> } };

export type CustomerAccountFetchSavedAddressesQueryVariables = object;

export type CustomerAccountFetchSavedAddressesQuery = { customer: { defaultAddress: { id: string } | null, addresses: { nodes: Array<CustomerAccountAddressFragment> } } };

export type Documents = {
  customerAccountCustomerAddressCreateMutation: TypedDocument<CustomerAccountCustomerAddressCreateMutation, CustomerAccountCustomerAddressCreateMutationVariables>;
  customerAccountCustomerAddressDeleteMutation: TypedDocument<CustomerAccountCustomerAddressDeleteMutation, CustomerAccountCustomerAddressDeleteMutationVariables>;
  customerAccountCustomerAddressUpdateMutation: TypedDocument<CustomerAccountCustomerAddressUpdateMutation, CustomerAccountCustomerAddressUpdateMutationVariables>;
  customerAccountCustomerEmailMarketingSubscribeMutation: TypedDocument<CustomerAccountCustomerEmailMarketingSubscribeMutation, CustomerAccountCustomerEmailMarketingSubscribeMutationVariables>;
  customerAccountCustomerEmailMarketingUnsubscribeMutation: TypedDocument<CustomerAccountCustomerEmailMarketingUnsubscribeMutation, CustomerAccountCustomerEmailMarketingUnsubscribeMutationVariables>;
  customerAccountCustomerUpdateMutation: TypedDocument<CustomerAccountCustomerUpdateMutation, CustomerAccountCustomerUpdateMutationVariables>;
  customerAccountFetchCustomerMetafieldsQuery: TypedDocument<CustomerAccountFetchCustomerMetafieldsQuery, CustomerAccountFetchCustomerMetafieldsQueryVariables>;
  customerAccountFetchCustomerQuery: TypedDocument<CustomerAccountFetchCustomerQuery, CustomerAccountFetchCustomerQueryVariables>;
  customerAccountFetchCustomerTagsQuery: TypedDocument<CustomerAccountFetchCustomerTagsQuery, CustomerAccountFetchCustomerTagsQueryVariables>;
  customerAccountFetchSavedAddressesQuery: TypedDocument<CustomerAccountFetchSavedAddressesQuery, CustomerAccountFetchSavedAddressesQueryVariables>;
};
