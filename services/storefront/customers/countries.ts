import { type ShopifyCountry, shopifyCountries } from '@/core/countries/shopifyCountries';

type OptionalText = string | null | undefined;

const isSameText = (first: string, second: string) => first.toLowerCase() === second.trim().toLowerCase();

/** Finds a country by its English name or its code. */
export function findCountry(text: OptionalText): { name: string; country: ShopifyCountry } | undefined {
  if (!text) return undefined;
  const entry = Object.entries(shopifyCountries).find(
    ([name, { code }]) => isSameText(name, text) || isSameText(code, text),
  );
  return entry && { name: entry[0], country: entry[1] };
}

/** Finds a province of a country by its code or one of its names. */
export function findProvince(
  country: ShopifyCountry,
  text: OptionalText,
): { name: string; code: string } | undefined {
  if (!text) return undefined;
  const entry = Object.entries(country.province_codes).find(([name, code]) =>
    [code, name, ...(country.province_alternate_names[name] ?? [])].some((placeName) =>
      isSameText(placeName, text),
    ),
  );
  return entry && { name: country.province_labels?.[entry[0]] ?? entry[0], code: entry[1] };
}
