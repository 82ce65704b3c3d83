import type { LegacyAddress } from '@framework/commerce-datasource/records/LegacyAddress';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';

/** Picks the fields that both kinds of addresses have. */
export const pickFields = (address: LegacyAddress | CorlaAddress) => ({
  address1: address.address1,
  address2: address.address2,
  city: address.city,
  countryCode: address.countryCode,
  firstName: address.firstName,
  fullName: address.fullName,
  lastName: address.lastName,
  phone: address.phone,
  postBox: address.postBox,
  postalCode: address.postalCode,
  preferred: address.preferred,
  secondName: address.secondName,
  stateCode: address.stateCode,
  suffix: address.suffix,
  suite: address.suite,
  title: address.title,
});

/** A legacy address has one phone number for every use. */
export const corlaAddressLegacyToCorlaAddress = (address: LegacyAddress): CorlaAddress => ({
  ...pickFields(address),
  id: address.id ?? '',
  company: address.companyName,
  honorific: address.salutation,
  jobTitle: address.jobTitle,
  phoneBusiness: address.phone,
  phoneHome: address.phone,
  phoneMobile: address.phone,
});
