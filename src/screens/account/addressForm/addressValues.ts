import { getE164PhoneNumber, phoneChecks } from '@/components/forms/phone';
import { stateArray } from '@/components/forms/pickLists';
import { meets, required, type Schema } from '@/components/forms/schema';
import { nameRegExp } from '@/core/constants';
import { needsPostalCode } from '@/core/countries/postalCodes';
import { shopifyCountryNames } from '@/core/countries/provinces';
import { getCachedLocale } from '@/core/locale/getLocale';
import { getShopCountry } from '@/core/locale/shopCountry';
import { getStateCodeFromCountryCode, getStateName } from '@/core/locale/states';
import { toHalfWidth, toSingleLine } from '@/core/utilities/text';
import { isFieldPending } from '@/customer/account/addresses';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';

const emptyAddress = {
  firstName: '',
  lastName: '',
  address1: '',
  address2: '',
  countryCode: '',
  stateCode: '',
  city: '',
  postalCode: '',
  phone: '',
};

export type AddressValues = typeof emptyAddress;
export type AddressField = keyof AddressValues;

/** Returns the code of an address's state, or the stored state if the country's list doesn't contain it. */
export const getStateValue = ({ countryCode, stateCode }: CorlaAddress): string =>
  getStateCodeFromCountryCode(countryCode, stateCode) ?? stateCode ?? '';

/** Creates an empty address in the country whose prices the shopper sees. */
function createAddress(): AddressValues {
  const locale = getCachedLocale();
  return { ...emptyAddress, countryCode: locale ? getListedCountry(getShopCountry(locale)) : '' };
}

/** Returns the country's code, or an empty string if the form doesn't list the country. */
const getListedCountry = (countryCode: string) => (countryCode in shopifyCountryNames ? countryCode : '');

export function toFormValues(address?: CorlaAddress): AddressValues {
  if (!address) return createAddress();
  const { countryCode = '' } = address;
  return {
    firstName: address.firstName ?? '',
    lastName: address.lastName ?? '',
    address1: address.address1 ?? '',
    address2: address.address2 ?? '',
    countryCode: getListedCountry(countryCode),
    stateCode: getStateValue(address),
    city: address.city ?? '',
    postalCode: address.postalCode ?? '',
    phone: address.phone ?? '',
  };
}

/**
 * Normalizes a postal code to plain characters, in Japan with its hyphen: "100-0001". Japanese keyboards enter it like
 * this: 〒１００－０００１.
 */
export function normalizePostalCode(postalCode: string, countryCode?: string): string {
  const code = toHalfWidth(postalCode).replace('〒', '').trim();
  return countryCode === 'JP' ? code.replace(/^(\d{3})(\d{4})$/, '$1-$2') : code;
}

export const toAddress = (values: AddressValues) => ({
  ...values,
  phone: getE164PhoneNumber(values.phone, values.countryCode) ?? values.phone,
  postalCode: normalizePostalCode(values.postalCode, values.countryCode),
});

/** Returns the fields of a saved address that the shopper has changed, or whose last change is pending. */
export function getAddressChanges(values: AddressValues, address: CorlaAddress): Partial<AddressValues> {
  const saved = new Map(Object.entries(toAddress(toFormValues(address))));
  const changes = Object.entries(toAddress(values)).filter(
    ([name, text]) => text !== toSingleLine(saved.get(name) ?? '') || isFieldPending(address.id, name),
  );
  return Object.fromEntries(changes);
}

/** Returns the state of a saved address while the form has the same country. */
export const getSavedAddressState = (countryCode: string, address?: CorlaAddress): string =>
  address?.countryCode === countryCode ? getStateValue(address) : '';

/**
 * Returns the states of a country. A state that isn't listed, such as a territory or a military zone, can only be
 * selected if the address already has it.
 */
export function getStateOptions(countryCode: string, address?: CorlaAddress) {
  const states = stateArray(countryCode);
  const stored = getSavedAddressState(countryCode, address);
  if (!stored || states.some(({ value }) => value === stored)) return states;
  return [...states, { label: getStateName(countryCode, stored) ?? stored, value: stored }];
}

/** Returns whether the state is required: only if a saved address is moved to another country that has states. */
export const needsState = (countryCode: string, address?: CorlaAddress): boolean =>
  address !== undefined && address.countryCode !== countryCode && stateArray(countryCode).length > 0;

const POSTAL_CODE = /^[A-Za-z0-9 -]{3,10}$/;

/** Returns the validation of the forms for new and saved addresses. A name that is already stored stays valid. */
export function createAddressSchema(address?: CorlaAddress): Schema<AddressField> {
  const { address1, city, firstName, lastName, phoneNumber, state, zip } = keys.inputTitles;
  const getRequiredMessage = (title: string) => `${i18n.string(title)} ${i18n.string(keys.errors.required)}`;
  const isFilled = (title: string) => required(getRequiredMessage(title));
  const isPhone = phoneChecks(({ countryCode }) => countryCode);
  const isName = (stored?: string) =>
    meets(
      (value) => !address || value === '' || value === stored || nameRegExp.test(value),
      i18n.string(keys.errors.validationSpecialCharacters),
    );
  return {
    firstName: [isFilled(firstName), isName(address?.firstName)],
    lastName: [isFilled(lastName), isName(address?.lastName)],
    address1: [isFilled(address1)],
    stateCode: [
      meets(
        (value, { countryCode = '' }) => value !== '' || !needsState(countryCode, address),
        getRequiredMessage(state),
      ),
    ],
    city: [isFilled(city)],
    postalCode: [
      meets(
        (value, { countryCode = '' }) => value !== '' || !needsPostalCode(countryCode),
        getRequiredMessage(zip),
      ),
      meets(
        (value) => value === '' || POSTAL_CODE.test(normalizePostalCode(value)),
        i18n.string(keys.errors.zipCode),
      ),
    ],
    phone: address ? isPhone : [isFilled(phoneNumber), ...isPhone],
  };
}
