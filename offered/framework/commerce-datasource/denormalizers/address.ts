import type { MailingAddressInput } from '../operations/responses.generated';
import type { LegacyAddress } from '../records/LegacyAddress';

export const address = (input: LegacyAddress): MailingAddressInput => ({
  address1: input.address1,
  address2: input.address2,
  city: input.city,
  company: input.companyName,
  country: input.countryCode,
  firstName: input.firstName,
  lastName: input.lastName,
  phone: input.phone,
  province: input.stateCode,
  zip: input.postalCode,
});
