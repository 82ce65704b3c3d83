import { getE164PhoneNumber } from '@/components/forms/phone';
import { stateArray } from '@/components/forms/pickLists';
import { regexSchemaPresets } from '@/components/forms/presets';
import { defineSchema, matches, meets, required } from '@/components/forms/schema';
import { nameRegExp } from '@/core/constants';
import { getStateCodeFromCountryCode, getStateName, shopifyCountryNames } from '@/core/locale/states';
import { i18n, keys } from '@/i18n/i18n';
import type { CorlaAddress } from '@/records/shop/CorlaAddress';

const newAddress = {
  firstName: '',
  lastName: '',
  address1: '',
  address2: '',
  countryCode: 'US',
  stateCode: '',
  city: '',
  postalCode: '',
  phone: '',
};

export type AddressValues = typeof newAddress;
export type AddressField = keyof AddressValues;

/** The stored state by its code, or as it is stored where the country's list doesn't have it. */
export const getStateValue = ({ countryCode, stateCode }: CorlaAddress): string =>
  getStateCodeFromCountryCode(countryCode, stateCode) ?? stateCode ?? '';

export function toValues(address?: CorlaAddress): AddressValues {
  if (!address) return newAddress;
  const { countryCode = '' } = address;
  return {
    firstName: address.firstName ?? '',
    lastName: address.lastName ?? '',
    address1: address.address1 ?? '',
    address2: address.address2 ?? '',
    countryCode: countryCode in shopifyCountryNames ? countryCode : '',
    stateCode: getStateValue(address),
    city: address.city ?? '',
    postalCode: address.postalCode ?? '',
    phone: address.phone ?? '',
  };
}

export const toAddress = (values: AddressValues, address?: CorlaAddress): CorlaAddress => ({
  ...values,
  id: address?.id ?? '',
  preferred: address?.preferred ?? false,
});

export const isChanged = (values: AddressValues, address: CorlaAddress): boolean =>
  Object.entries(values).some(([name, value]) => value !== (Reflect.get(address, name) ?? ''));

/** A state outside of the lists (a territory or a military zone, say) can be chosen where it is stored. */
export function getStates(countryCode: string, address?: CorlaAddress) {
  const states = stateArray(countryCode);
  const stored = address?.countryCode === countryCode ? getStateValue(address) : '';
  if (!stored || states.some(({ value }) => value === stored)) return states;
  return [...states, { label: getStateName(countryCode, stored) ?? stored, value: stored }];
}

/** The usual pattern knows no grouping but America's, and no number as long as a German one. */
const isPhone = () =>
  regexSchemaPresets().phone2.map(({ message, passes }) =>
    meets((value) => passes(value) || getE164PhoneNumber(value) !== undefined, message),
  );

/** The checks of both forms. A name that is stored already may stay as it is. */
export function createAddressSchema(address?: CorlaAddress) {
  const { address1, city, firstName, lastName, phoneNumber, zip } = keys.inputTitles;
  const filled = (title: string) => required(`${i18n.string(title)} ${i18n.string(keys.errors.required)}`);
  const isName = (stored?: string) =>
    meets(
      (value) => !address || value === '' || value === stored || nameRegExp.test(value),
      i18n.string(keys.errors.validationSpecialCharacters),
    );
  return defineSchema<AddressField>({
    firstName: [filled(firstName), isName(address?.firstName)],
    lastName: [filled(lastName), isName(address?.lastName)],
    address1: [filled(address1)],
    city: [filled(city)],
    postalCode: [matches(/^[A-Za-z0-9 -]{3,10}$/, i18n.string(keys.errors.zipCode)), filled(zip)],
    phone: address ? isPhone() : [filled(phoneNumber), ...isPhone()],
  });
}
