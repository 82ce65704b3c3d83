import { prioritySort } from '@/core/utilities/lists';
import { i18n } from '@/i18n/i18n';

/** Japanese goes from the family to the person, and from the country to the door. */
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

/** The fields of a form as the shopper's language has them; names of other fields follow as they are. */
export const inReadingOrder = <Name extends string>(names: readonly Name[]): readonly Name[] =>
  i18n.currentLocale().startsWith('ja')
    ? [...names].sort(prioritySort<string>(japaneseOrder, () => 0))
    : names;
