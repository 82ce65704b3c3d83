import type { AddressFragment } from '@offered/framework/commerce-datasource/operations/responses.generated';

const REQUIRED = [
  'address1',
  'city',
  'countryCodeV2',
  'firstName',
  'lastName',
  'province',
  'zip',
] as const satisfies readonly (keyof AddressFragment)[];

type CompleteAddress = AddressFragment & Record<(typeof REQUIRED)[number], string>;

/** Returns whether an address has all fields that a delivery needs. */
export const isCompleteAddress = (address: AddressFragment): address is CompleteAddress =>
  REQUIRED.every((field) => address[field]);
