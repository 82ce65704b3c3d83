import type { Choice } from '@platform/controls/choicePicker.types';
import { shopifyCountryNames } from '@/core/countries/provinces';
import { getCachedLocale } from '@/core/locale/getLocale';
import { getStateNamesFromCountryCode } from '@/core/locale/states';
import { compareStrings } from '@/core/utilities/lists';

const toChoices = (names: Readonly<Record<string, string>>, sortedBy: keyof Choice): Choice[] =>
  Object.entries(names)
    .map(([value, label]) => ({ label, value }))
    .sort((first, second) => compareStrings(first[sortedBy], second[sortedBy]));

export const countriesArray: readonly Choice[] = toChoices(shopifyCountryNames, 'label');

/** Returns the selectable states of a country; an empty list if its addresses have no state. */
export function stateArray(countryCode: string): Choice[] {
  // Japanese lists of prefectures always go from north to south, and so do the prefectures' codes.
  const isSortedByCode = countryCode === 'JP' && getCachedLocale()?.isJALanguage;
  return toChoices(getStateNamesFromCountryCode(countryCode), isSortedByCode ? 'value' : 'label');
}
