import { getProvinces, shopifyCountryNames } from '@/core/countries/provinces';

type OptionalText = string | null | undefined;
type Country = { code: string; name: string; provinces: ReturnType<typeof getProvinces> };

const isSameText = (first: string, second: string) => first.toLowerCase() === second.trim().toLowerCase();

/** Finds a country by its English name or its code. */
export function findCountry(text: OptionalText): Country | undefined {
  if (!text) return undefined;
  const [code, name] =
    Object.entries(shopifyCountryNames).find((names) => names.some((each) => isSameText(each, text))) ?? [];
  return code && name ? { code, name, provinces: getProvinces(code) } : undefined;
}

/** Finds a province of a country by its code or one of its names. */
export function findProvince(
  { provinces }: Country,
  text: OptionalText,
): { name: string; code: string } | undefined {
  if (!text) return undefined;
  const province = provinces.find(({ code, name, otherNames }) =>
    [code, name, ...otherNames].some((each) => isSameText(each, text)),
  );
  return province && { name: province.displayName, code: province.code };
}
