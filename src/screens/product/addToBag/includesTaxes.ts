import type { REGION } from '@/core/enums/regions';

/** The countries of the European Union's value-added tax that the EU store serves. */
const EU_TAX_COUNTRIES =
  'AT BE BG CY CZ DE DK EE ES FI FR GR HR HU IT LT LU LV MC MT NL PL PT RO SE SI SK'.split(' ');

/** The countries whose prices include all taxes, in each region. An import tax may follow in any other. */
const TAXED: Record<REGION, readonly string[]> = {
  CA: [],
  EU: EU_TAX_COUNTRIES,
  GB: ['GB'],
  JP: ['JP'],
  US: [],
};

/** Whether a region's prices for a country include the taxes. */
export const includesTaxes = (region: REGION, country: string): boolean => TAXED[region].includes(country);
