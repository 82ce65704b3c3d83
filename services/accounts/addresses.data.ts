import type { CustomerAddressInput } from '@shopify/hydrogen-react/customer-account-api-types';

/** The address books of the known customers, by e-mail address. The first address is the default one. */
export const addressRows: Readonly<Record<string, readonly CustomerAddressInput[] | undefined>> = {
  'june@corla.test': [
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
  'theo@corla.test': [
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
  'aiko@corla.test': [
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
};
