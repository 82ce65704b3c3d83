import type { AddressData } from '@offered/framework/commerce-integration/addresses/CommerceAddress';

export const denormalizeAddressData = (address: AddressData) => ({
  address1: address.address1,
  address2: address.address2,
  city: address.city,
  company: address.company,
  country: address.countryCode,
  firstName: address.firstName,
  lastName: address.lastName,
  phone: address.phoneHome ?? address.phoneMobile ?? address.phoneBusiness,
  province: address.stateCode,
  zip: address.postalCode,
});
