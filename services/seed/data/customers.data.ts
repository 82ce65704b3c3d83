import type { CustomerAddressInput } from '@shopify/hydrogen-react/customer-account-api-types';
import type { programs, tiers } from './loyalty.data';

export type TierHandle = (typeof tiers)[number]['handle'];
type ProgramHandle = (typeof programs)[number]['handle'];

export type CustomerRow = {
  email: string;
  firstName: string;
  lastName: string;
  tags: readonly string[];
  tier: TierHandle;
  programs: readonly ProgramHandle[];
  /** The address book. The first address is the default one. */
  addresses?: readonly CustomerAddressInput[];
};

/** The customers that exist from the start. Anyone else who signs in becomes a new customer without a name. */
export const customerRows: readonly CustomerRow[] = [
  {
    email: 'june@corla.test',
    firstName: 'June',
    lastName: 'Okafor',
    tags: [
      'preferredapparelsize:M',
      'preferredpantssize:M',
      'preferredshoessize:9',
      'll-archive-access',
      'spring-preview',
    ],
    tier: 'tier__ember',
    programs: ['special_program__friends_and_family'],
    addresses: [
      {
        firstName: 'June',
        lastName: 'Okafor',
        address1: '418 Linden Street',
        address2: 'Apt 6C',
        city: 'Brooklyn',
        zoneCode: 'NY',
        zip: '11237',
        territoryCode: 'US',
        phoneNumber: '+17185550142',
      },
      {
        firstName: 'June',
        lastName: 'Okafor',
        company: 'Okafor & Daughters',
        address1: '2200 Harbor Way',
        city: 'Oakland',
        zoneCode: 'CA',
        zip: '94607',
        territoryCode: 'US',
        phoneNumber: '+15105550117',
      },
    ],
  },
  {
    email: 'theo@corla.test',
    firstName: 'Theo',
    lastName: 'Lindqvist',
    tags: ['preferredapparelsize:L', 'preferredpantssize:L', 'preferredshoessize:10.5'],
    tier: 'tier__linen',
    programs: [],
    addresses: [
      {
        firstName: 'Theo',
        lastName: 'Lindqvist',
        address1: '51 Queen Street West',
        city: 'Toronto',
        zoneCode: 'ON',
        zip: 'M5H 2M9',
        territoryCode: 'CA',
        phoneNumber: '+14165550193',
      },
    ],
  },
  {
    email: 'aiko@corla.test',
    firstName: 'Aiko',
    lastName: 'Mori',
    tags: ['preferredapparelsize:S', 'preferredpantssize:S', 'preferredshoessize:6'],
    tier: 'tier__indigo',
    programs: ['special_program__students'],
    addresses: [
      {
        firstName: 'Aiko',
        lastName: 'Mori',
        address1: '神宮前4-12-8',
        address2: '302号室',
        city: '渋谷区',
        zoneCode: 'JP-13',
        zip: '150-0001',
        territoryCode: 'JP',
        phoneNumber: '+81355550126',
      },
    ],
  },
  {
    email: 'sam@corla.test',
    firstName: 'Sam',
    lastName: 'Reyes',
    tags: ['spring-preview', 'spring-preview__purchased'],
    tier: 'tier__black',
    programs: ['special_program__founders', 'special_program__friends_of_the_brand'],
  },
  // A new customer without a name.
  { email: 'new@corla.test', firstName: '', lastName: '', tags: [], tier: 'tier__linen', programs: [] },
  // An employee of the retailer.
  {
    email: 'noor@corla.test',
    firstName: 'Noor',
    lastName: 'Haddad',
    tags: ['preferredapparelsize:M', 'preferredpantssize:S', 'preferredshoessize:7.5'],
    tier: 'tier__employee',
    programs: [],
  },
];
