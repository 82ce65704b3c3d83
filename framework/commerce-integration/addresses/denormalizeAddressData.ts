/** The address fields that the app can set. */
export type AddressData = {
  address1?: string;
  address2?: string;
  city?: string;
  company?: string;
  countryCode?: string;
  firstName?: string;
  lastName?: string;
  stateCode?: string;
  postalCode?: string;
  phoneHome?: string | null;
  phoneMobile?: string | null;
  phoneBusiness?: string | null;
};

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
