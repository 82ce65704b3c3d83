import type { Address } from '@services/customerAccount/accounts';
import { findCountry, findProvince } from '@services/customerAccount/countries';

export const getAddressNumber = ({ id }: Address) => id.split('/').at(-1);

/**
 * Returns the id of an address. A customer's address can be read by its id alone, so the id contains the customer's
 * token. The address of an order has an id without a token.
 */
const getId = (address: Address, accessToken?: string) =>
  `gid://shopify/MailingAddress/${getAddressNumber(address)}?model_name=${
    accessToken ? `CustomerAddress&customer_access_token=${accessToken}` : 'Address'
  }`;

/** Returns the number and the token in the id of a customer's address. */
export function readAddressId(id: string): { number: string; accessToken: string } | undefined {
  const [, number, accessToken] =
    /^gid:\/\/shopify\/MailingAddress\/(\d+)\?model_name=CustomerAddress&customer_access_token=(\w.*)$/.exec(
      id,
    ) ?? [];
  return number && accessToken ? { number, accessToken } : undefined;
}

const joinWords = (...parts: (string | null | undefined)[]) => parts.filter(Boolean).join(' ');

export function mailingAddressNode(address: Address, accessToken?: string) {
  const { address1, address2, city, company, firstName, lastName, phoneNumber, zip } = address;
  const match = findCountry(address.territoryCode);
  const province = match && findProvince(match, address.zoneCode);
  const name = joinWords(firstName, lastName);
  type Format = { withCompany: boolean; withName: boolean };
  return {
    __typename: 'MailingAddress',
    id: getId(address, accessToken),
    address1,
    address2,
    city,
    company,
    firstName,
    lastName,
    name,
    phone: phoneNumber,
    zip,
    country: match?.name,
    countryCodeV2: match?.code,
    province: province?.name,
    provinceCode: province?.code,
    latitude: null,
    longitude: null,
    formatted: ({ withCompany, withName }: Format) =>
      [
        withName && name,
        withCompany && company,
        address1,
        address2,
        joinWords(city, province?.code, zip),
        match?.name,
      ].filter(Boolean),
    formattedArea: [city, province?.code, match?.name].filter(Boolean).join(', '),
  };
}
