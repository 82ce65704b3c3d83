import { supportedEUCountries } from '@/core/countries/supportedEUCountries';
import type { REGION } from '@/core/enums/regions';

export type Language = 'en' | 'ja';

/**
 * A region's facts, as far as they differ. Texts, images and addresses have tables of their own, since they load later:
 * each is a `Record<REGION, …>`, too, so that a region without one doesn't compile.
 */
export type RegionSettings = {
  /** The countries whose phones start in this region. The region without any has all that are in no other. */
  readonly countries: readonly string[];
  /** The country whose prices are asked for while the shopper's own is unknown. */
  readonly shopCountry: string;
  /** The countries for which prices include all taxes. An import tax may follow in any other. */
  readonly taxedCountries: readonly string[];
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

/** The countries of the European Union's value-added tax that the EU store serves. */
const EU_TAX_COUNTRIES =
  'AT BE BG CY CZ DE DK EE ES FI FR GR HR HU IT LT LU LV MC MT NL PL PT RO SE SI SK'.split(' ');

export const regionSettings: Readonly<Record<REGION, RegionSettings>> = {
  CA: {
    countries: ['CA'],
    shopCountry: 'CA',
    taxedCountries: [],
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
    taxedCountries: EU_TAX_COUNTRIES,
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
    taxedCountries: ['GB'],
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
    taxedCountries: ['JP'],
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
    taxedCountries: [],
    phoneCountry: 'US',
    languages: ['en'],
    smsSender: 'Corla US',
    saleZone: 'ET',
    returnLimit: 'final',
    capCurrency: undefined,
  },
};
