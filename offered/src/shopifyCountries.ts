import { needsPostalCode } from '@/core/countries/postalCodes';
import { getProvinces, shopifyCountryNames } from '@/core/countries/provinces';
import { POSTAL_CODE_LABELS, SUBDIVISIONS, WITHOUT_POSTAL_CODE, ZONE_PLACEHOLDERS } from './countries.data';

/** A country as the commerce platform describes it. The provinces' maps are keyed by province name. */
export type ShopifyCountry = {
  code: string;
  flag_path: string;
  label: string | null;
  zip_label: string;
  zip_placeholder: string;
  zip_required: boolean;
  /** The lines of an address form. "csp" is one line with the country, state and postal code. */
  address_format: string;
  province_label: string;
  provinces: string[] | null;
  province_labels: Record<string, string> | null;
  province_codes: Record<string, string>;
  province_alternate_names: Record<string, string[] | null>;
  checkout_zip_label: string;
  checkout_zip_placeholder: string;
  checkout_zone_label: string;
  checkout_zone_placeholder: string;
};

type Province = ReturnType<typeof getProvinces>[number];

const mapByName = <T>(
  provinces: readonly Province[],
  getValue: (province: Province) => T,
): Record<string, T> => Object.fromEntries(provinces.map((province) => [province.name, getValue(province)]));

function getAddressFormat(code: string, hasProvinces: boolean): string {
  if (hasProvinces) return 'n_a_a_c_csp';
  return WITHOUT_POSTAL_CODE.includes(code) ? 'n_a_a_c_c' : 'n_a_a_c_cp';
}

/** The platform names each flag's file after its content. The app never shows these flags, so the hashes are blank. */
const getFlagPath = (code: string) =>
  `//cdn.shopify.com/shopifycloud/shopify/assets/flags/${code.toLowerCase()}-${'0'.repeat(64)}.svg`;

function createCountry(code: string): ShopifyCountry {
  const provinces = getProvinces(code);
  const hasProvinces = provinces.length > 0;
  const subdivision = SUBDIVISIONS[code] ?? 'Region';
  const postalCode = POSTAL_CODE_LABELS[code] ?? 'Postal code';
  return {
    code,
    flag_path: getFlagPath(code),
    label: hasProvinces ? subdivision : null,
    zip_label: postalCode,
    zip_placeholder: postalCode,
    zip_required: needsPostalCode(code),
    address_format: getAddressFormat(code, hasProvinces),
    province_label: subdivision,
    provinces: hasProvinces ? provinces.map(({ name }) => name) : null,
    province_labels: hasProvinces ? mapByName(provinces, ({ displayName }) => displayName) : null,
    province_codes: mapByName(provinces, (province) => province.code),
    province_alternate_names: mapByName(provinces, ({ otherNames }) =>
      otherNames.length > 0 ? [...otherNames] : null,
    ),
    checkout_zip_label: postalCode,
    checkout_zip_placeholder: postalCode,
    checkout_zone_label: subdivision,
    checkout_zone_placeholder: ZONE_PLACEHOLDERS[code] ?? subdivision,
  };
}

/** All countries by their English names. */
export const shopifyCountries: Readonly<Record<string, ShopifyCountry>> = Object.fromEntries(
  Object.entries(shopifyCountryNames).map(([code, name]) => [name, createCountry(code)]),
);
