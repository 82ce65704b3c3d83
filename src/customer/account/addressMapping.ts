import type {
  CustomerAccountAddressFragment,
  CustomerAddressInput,
} from '@/commerce/customer-account/customer.generated';
import { ExplainedError } from '@/core/changes/ExplainedError';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';

/* Converts addresses between the app's form and that of the customer-account service, which stores the address book. */

/** The name of each field in the app, and at the service. */
const fieldNames = [
  ['address1', 'address1'],
  ['address2', 'address2'],
  ['city', 'city'],
  ['company', 'company'],
  ['countryCode', 'territoryCode'],
  ['firstName', 'firstName'],
  ['lastName', 'lastName'],
  ['phone', 'phoneNumber'],
  ['postalCode', 'zip'],
  ['stateCode', 'zoneCode'],
] as const;

export const toAddressInput = (address: CorlaAddress): CustomerAddressInput =>
  Object.fromEntries(fieldNames.map(([field, serviceName]) => [serviceName, address[field]]));

export const toCorlaAddress = (
  address: CustomerAccountAddressFragment,
  defaultAddressId?: string | null,
): CorlaAddress => ({
  ...Object.fromEntries(fieldNames.map(([field, serviceName]) => [field, address[serviceName] ?? ''])),
  id: address.id,
  preferred: address.id === defaultAddressId,
});

/** Maps the field names in a service's refusal to the app's form fields. */
export const withFormFieldNames = ({ fields, userMessage }: ExplainedError): ExplainedError =>
  new ExplainedError(
    userMessage,
    Object.fromEntries(
      fieldNames.flatMap(([field, serviceName]) => {
        const text = fields[serviceName];
        return text === undefined ? [] : [[field, text]];
      }),
    ),
  );

const toComparable = (text = ''): string => text.trim().toLowerCase();

const getPhoneDigits = ({ phone = '' }: CorlaAddress): string => phone.replace(/\D/g, '').replace(/^0+/, '');

/** Returns whether the phone numbers are the same. That of a saved address may lack the country code. */
function hasSamePhone(saved: CorlaAddress, sent: CorlaAddress): boolean {
  const [savedDigits, sentDigits] = [getPhoneDigits(saved), getPhoneDigits(sent)];
  return savedDigits ? sentDigits.endsWith(savedDigits) : !sentDigits;
}

/** Returns whether a saved address has the sent values. */
export const isSavedAs = (saved: CorlaAddress, sent: CorlaAddress): boolean =>
  hasSamePhone(saved, sent) &&
  fieldNames.every(
    ([field]) => field === 'phone' || toComparable(saved[field]) === toComparable(sent[field]),
  );
