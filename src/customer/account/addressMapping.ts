import { ExplainedError } from '@/core/changes/ExplainedError';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';

/*
 * Converts addresses between the app's form and that of the customer-account service, which stores the address book.
 */

type OptionalText = string | null | undefined;

type CustomerAccountAddress = {
  id: string;
  address1?: OptionalText;
  address2?: OptionalText;
  city?: OptionalText;
  company?: OptionalText;
  firstName?: OptionalText;
  lastName?: OptionalText;
  name?: OptionalText;
  phoneNumber?: OptionalText;
  territoryCode?: OptionalText;
  zip?: OptionalText;
  zoneCode?: OptionalText;
};

type CustomerAddressInput = Partial<Record<Exclude<keyof CustomerAccountAddress, 'id' | 'name'>, string>>;

export const mapCorlaAddressToCustomerAddressInput = (address: CorlaAddress): CustomerAddressInput => ({
  address1: address.address1,
  address2: address.address2,
  city: address.city,
  company: address.company,
  firstName: address.firstName,
  lastName: address.lastName,
  phoneNumber: address.phone ?? address.phoneHome ?? address.phoneMobile ?? address.phoneBusiness,
  territoryCode: address.countryCode,
  zip: address.postalCode,
  zoneCode: address.stateCode,
});

/** The fields of the app's form, by the service's names. */
const formFields = new Map([
  ['address1', 'address1'],
  ['address2', 'address2'],
  ['city', 'city'],
  ['firstName', 'firstName'],
  ['lastName', 'lastName'],
  ['phoneNumber', 'phone'],
  ['territoryCode', 'countryCode'],
  ['zip', 'postalCode'],
  ['zoneCode', 'stateCode'],
]);

/** Maps the field names in a service's refusal to the app's form fields. */
export const withFormFieldNames = ({ fields, userMessage }: ExplainedError): ExplainedError =>
  new ExplainedError(
    userMessage,
    Object.fromEntries(
      Object.entries(fields).flatMap(([name, text]) => {
        const field = formFields.get(name);
        return field ? [[field, text]] : [];
      }),
    ),
  );

const toComparable = (text: OptionalText): string => (text ?? '').trim().toLowerCase();

const getPhoneDigits = ({ phone = '' }: CorlaAddress): string => phone.replace(/\D/g, '').replace(/^0+/, '');

/** Returns whether the phone numbers are the same. That of a saved address may lack the country code. */
function hasSamePhone(saved: CorlaAddress, sent: CorlaAddress): boolean {
  const [savedDigits, sentDigits] = [getPhoneDigits(saved), getPhoneDigits(sent)];
  return savedDigits ? sentDigits.endsWith(savedDigits) : !sentDigits;
}

/** Returns whether a saved address has the sent values. */
export function isSavedAs(saved: CorlaAddress, sent: CorlaAddress): boolean {
  const { phoneNumber: _phoneNumber, ...sentInput } = mapCorlaAddressToCustomerAddressInput(sent);
  const savedInput: Record<string, string | undefined> = mapCorlaAddressToCustomerAddressInput(saved);
  return (
    hasSamePhone(saved, sent) &&
    Object.entries(sentInput).every(([name, text]) => toComparable(text) === toComparable(savedInput[name]))
  );
}

export function mapCustomerAccountAddressToCorlaAddress(
  address: CustomerAccountAddress,
  defaultAddressId?: string | null,
): CorlaAddress {
  const { id, phoneNumber } = address;
  const firstName = address.firstName ?? '';
  const lastName = address.lastName ?? '';
  const otherPhone = phoneNumber || undefined;
  return {
    id,
    address1: address.address1 ?? '',
    address2: address.address2 ?? undefined,
    city: address.city ?? '',
    company: address.company ?? undefined,
    countryCode: address.territoryCode ?? '',
    firstName,
    lastName,
    fullName: address.name ?? `${firstName} ${lastName}`.trim(),
    phone: phoneNumber ?? '',
    phoneBusiness: otherPhone,
    phoneHome: otherPhone,
    phoneMobile: otherPhone,
    postalCode: address.zip ?? '',
    preferred: id === defaultAddressId,
    stateCode: address.zoneCode ?? '',
  };
}
