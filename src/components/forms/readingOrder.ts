import { prioritySort } from '@/core/utilities/lists';
import { i18n } from '@/i18n/i18n';

/** The order of fields in Japanese: the family name comes first, and addresses begin with the country. */
const japaneseOrder = [
  'lastName',
  'firstName',
  'countryCode',
  'postalCode',
  'stateCode',
  'city',
  'address1',
  'address2',
];

/** Sorts field names in the order of the shopper's language. Unknown names stay in order, at the end. */
export const inReadingOrder = <Name extends string>(names: readonly Name[]): readonly Name[] =>
  i18n.currentLocale().startsWith('ja')
    ? [...names].sort(prioritySort<string>(japaneseOrder, () => 0))
    : names;
