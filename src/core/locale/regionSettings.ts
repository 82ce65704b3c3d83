import { supportedEUCountries } from '@/core/countries/supportedEUCountries';
import type { REGION } from '@/core/enums/regions';

export type Language = 'en' | 'ja';

/**
 * A region's settings. Translations, images and URLs are in their own tables, since they load later. Each of those is a
 * `Record<REGION, …>` too, so that a missing region is a compile error.
 */
export type RegionSettings = {
  /** The countries whose phones start in this region. The region with an empty list is the default. */
  readonly countries: readonly string[];
  /** The country whose prices are requested while the shopper's own is unknown. */
  readonly defaultPricingCountry: string;
  /** The countries whose prices include all taxes. Elsewhere, import taxes may be added. */
  readonly taxInclusiveCountries: readonly string[];
  /** The country of phone numbers without a country code, if neither the phone nor the shopper specifies another. */
  readonly phoneCountry: string | undefined;
  /** The app's languages in this region, if the phone has them. */
  readonly languages: readonly Language[];
  /** The sender's name in marketing text messages; undefined if the region has none. */
  readonly smsSender: string | undefined;
  /** The time zone in which sales start. */
  readonly saleTimeZone: 'CET' | 'ET';
  /** Final-sale products can't be returned ("final"), or only unopened ("unopenedOnly"). */
  readonly finalSaleRule: 'final' | 'unopenedOnly';
  /** The currency in which members see the cap of their discounts, next to dollars. */
  readonly discountCapCurrency: string | undefined;
};

/** The countries of the European Union's value-added tax that the EU store serves. */
const EU_TAX_COUNTRIES =
  'AT BE BG CY CZ DE DK EE ES FI FR GR HR HU IT LT LU LV MC MT NL PL PT RO SE SI SK'.split(' ');

export const regionSettings: Readonly<Record<REGION, RegionSettings>> = {
  CA: {
    countries: ['CA'],
    defaultPricingCountry: 'CA',
    taxInclusiveCountries: [],
    phoneCountry: 'CA',
    languages: ['en'],
    smsSender: 'Corla US',
    saleTimeZone: 'ET',
    finalSaleRule: 'final',
    discountCapCurrency: 'CAD',
  },
  EU: {
    // The store's list also has British addresses.
    countries: supportedEUCountries.filter((country) => country !== 'GB'),
    defaultPricingCountry: 'DE',
    taxInclusiveCountries: EU_TAX_COUNTRIES,
    phoneCountry: undefined,
    languages: ['en'],
    smsSender: 'Corla US',
    saleTimeZone: 'CET',
    finalSaleRule: 'unopenedOnly',
    discountCapCurrency: 'EUR',
  },
  GB: {
    countries: ['GB'],
    defaultPricingCountry: 'GB',
    taxInclusiveCountries: ['GB'],
    phoneCountry: 'GB',
    languages: ['en'],
    smsSender: 'Corla US',
    saleTimeZone: 'CET',
    finalSaleRule: 'final',
    discountCapCurrency: undefined,
  },
  JP: {
    countries: ['JP'],
    defaultPricingCountry: 'JP',
    taxInclusiveCountries: ['JP'],
    phoneCountry: 'JP',
    languages: ['en', 'ja'],
    smsSender: undefined,
    saleTimeZone: 'ET',
    finalSaleRule: 'final',
    discountCapCurrency: undefined,
  },
  US: {
    countries: [],
    defaultPricingCountry: 'US',
    taxInclusiveCountries: [],
    phoneCountry: 'US',
    languages: ['en'],
    smsSender: 'Corla US',
    saleTimeZone: 'ET',
    finalSaleRule: 'final',
    discountCapCurrency: undefined,
  },
};
