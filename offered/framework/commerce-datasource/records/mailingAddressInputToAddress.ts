import type { MailingAddressInput } from '../operations/responses.generated';
import { fullName } from './fullName';
import type { LegacyAddress } from './LegacyAddress';

export function mailingAddressInputToAddress(
  input: MailingAddressInput | undefined,
): LegacyAddress | undefined {
  if (!input) return undefined;
  return {
    address1: input.address1 ?? '',
    address2: input.address2 ?? '',
    city: input.city ?? '',
    companyName: input.company ?? '',
    countryCode: input.country ?? '',
    fullName: fullName(input.firstName, input.lastName),
    phone: input.phone ?? '',
    postalCode: input.zip ?? '',
    stateCode: input.province ?? '',
    firstName: input.firstName ?? '',
    lastName: input.lastName ?? '',
  };
}
