import { supportedEUCountries } from '@/core/countries/supportedEUCountries';
import type { REGION } from '@/core/enums/regions';

export type Language = 'en' | 'ja';

/**
 * What differs between the regions. Their texts, pictures and addresses have tables of their own, since they load later:
 * each is a `Record<REGION, …>`, too, so that a region without one doesn't compile.
 */
export type RegionFacts = {
  /** The countries whose phones start in this region. The region without any has all that are in no other. */
  readonly countries: readonly string[];
  /** The country whose prices are for shoppers without a known country. */
  readonly shopCountry: string;
  /** The country of phone numbers without a country code, if neither the phone nor the shopper has named another. */
  readonly phoneCountry: string | undefined;
  /** The languages that the app speaks there, if the phone does. */
  readonly languages: readonly Language[];
  /** The store that sends text messages, as its members know it; nothing where there are none. */
  readonly smsSender: string | undefined;
  /** The time zone in which sales begin. */
  readonly saleZone: 'CET' | 'ET';
  /** Whether a product of a final sale can't be returned at all, or not once it was opened. */
  readonly returnLimit: 'final' | 'opened';
  /** The currency in which members see the cap of their discounts beside dollars. */
  readonly capCurrency: string | undefined;
};

export const regionFacts: Readonly<Record<REGION, RegionFacts>> = {
  CA: {
    countries: ['CA'],
    shopCountry: 'CA',
    phoneCountry: 'CA',
    languages: ['en'],
    smsSender: 'Corla US',
    saleZone: 'ET',
    returnLimit: 'final',
    capCurrency: 'CAD',
  },
  EU: {
    // The store's list has British addresses, too.
    countries: supportedEUCountries.filter((country) => country !== 'GB'),
    shopCountry: 'DE',
    phoneCountry: undefined,
    languages: ['en'],
    smsSender: 'Corla US',
    saleZone: 'CET',
    returnLimit: 'opened',
    capCurrency: 'EUR',
  },
  GB: {
    countries: ['GB'],
    shopCountry: 'GB',
    phoneCountry: 'GB',
    languages: ['en'],
    smsSender: 'Corla US',
    saleZone: 'CET',
    returnLimit: 'final',
    capCurrency: undefined,
  },
  JP: {
    countries: ['JP'],
    shopCountry: 'JP',
    phoneCountry: 'JP',
    languages: ['en', 'ja'],
    smsSender: undefined,
    saleZone: 'ET',
    returnLimit: 'final',
    capCurrency: undefined,
  },
  US: {
    countries: [],
    shopCountry: 'US',
    phoneCountry: 'US',
    languages: ['en'],
    smsSender: 'Corla US',
    saleZone: 'ET',
    returnLimit: 'final',
    capCurrency: undefined,
  },
};
