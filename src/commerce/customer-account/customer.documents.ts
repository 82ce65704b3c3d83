import type { Documents } from './customer.generated';

export const customerAccountAddressFragment = `fragment CustomerAccountAddress on CustomerAddress {
  id
  firstName
  lastName
  name
  company
  address1
  address2
  city
  zoneCode
  zip
  territoryCode
  phoneNumber
}`;

export const customerAccountFetchCustomerQuery: Documents['customerAccountFetchCustomerQuery'] = `query CustomerAccountFetchCustomer {
  customer {
    id
    firstName
    lastName
    displayName
    emailAddress {
      emailAddress
      marketingState
    }
    phoneNumber {
      phoneNumber
      marketingState
    }
  }
}`;

export const customerAccountFetchCustomerMetafieldsQuery: Documents['customerAccountFetchCustomerMetafieldsQuery'] = `query CustomerAccountFetchCustomerMetafields(
  $identifiers: [HasMetafieldsIdentifier!]!
) {
  customer {
    metafields(identifiers: $identifiers) {
      namespace
      key
      value
    }
  }
}`;

export const customerAccountFetchCustomerTagsQuery: Documents['customerAccountFetchCustomerTagsQuery'] = `query CustomerAccountFetchCustomerTags {
  customer {
    tags
  }
}`;

export const customerAccountFetchSavedAddressesQuery: Documents['customerAccountFetchSavedAddressesQuery'] = `query CustomerAccountFetchSavedAddresses {
  customer {
    defaultAddress {
      id
    }
    addresses(first: 250) {
      nodes {
        ...CustomerAccountAddress
      }
    }
  }
}
${customerAccountAddressFragment}`;

export const customerAccountCustomerUpdateMutation: Documents['customerAccountCustomerUpdateMutation'] = `mutation CustomerAccountCustomerUpdate($input: CustomerUpdateInput!) {
  customerUpdate(input: $input) {
    customer {
      id
    }
    userErrors {
      field
      message
    }
  }
}`;

export const customerAccountCustomerAddressCreateMutation: Documents['customerAccountCustomerAddressCreateMutation'] = `mutation CustomerAccountCustomerAddressCreate(
  $address: CustomerAddressInput!
  $defaultAddress: Boolean
) {
  customerAddressCreate(address: $address, defaultAddress: $defaultAddress) {
    customerAddress {
      ...CustomerAccountAddress
    }
    userErrors {
      field
      message
    }
  }
}
${customerAccountAddressFragment}`;

export const customerAccountCustomerAddressUpdateMutation: Documents['customerAccountCustomerAddressUpdateMutation'] = `mutation CustomerAccountCustomerAddressUpdate(
  $addressId: ID!
  $address: CustomerAddressInput
  $defaultAddress: Boolean
) {
  customerAddressUpdate(addressId: $addressId, address: $address, defaultAddress: $defaultAddress) {
    customerAddress {
      ...CustomerAccountAddress
    }
    userErrors {
      field
      message
    }
  }
}
${customerAccountAddressFragment}`;

export const customerAccountCustomerAddressDeleteMutation: Documents['customerAccountCustomerAddressDeleteMutation'] = `mutation CustomerAccountCustomerAddressDelete($addressId: ID!) {
  customerAddressDelete(addressId: $addressId) {
    deletedAddressId
    userErrors {
      field
      message
    }
  }
}`;

export const customerAccountCustomerEmailMarketingSubscribeMutation: Documents['customerAccountCustomerEmailMarketingSubscribeMutation'] = `mutation CustomerAccountCustomerEmailMarketingSubscribe {
  customerEmailMarketingSubscribe {
    emailAddress {
      emailAddress
      marketingState
    }
    userErrors {
      field
      message
    }
  }
}`;

export const customerAccountCustomerEmailMarketingUnsubscribeMutation: Documents['customerAccountCustomerEmailMarketingUnsubscribeMutation'] = `mutation CustomerAccountCustomerEmailMarketingUnsubscribe {
  customerEmailMarketingUnsubscribe {
    emailAddress {
      emailAddress
      marketingState
    }
    userErrors {
      field
      message
    }
  }
}`;
