import { COUNTRIES } from './countries.data';
import { PROVINCES } from './provinces.data';

/** All countries' English names by code. */
export const shopifyCountryNames: Readonly<Record<string, string>> = Object.fromEntries(
  COUNTRIES.trim()
    .split('\n')
    .map((line) => [line.slice(0, 2), line.slice(3)]),
);

/** The display name may be longer than the name. */
type Province = { code: string; name: string; displayName: string; otherNames: readonly string[] };

const removeDiacritics = (text: string) => text.normalize('NFD').replace(/[\u0300-\u036f]/g, '');

function parseProvince(line: string): Province {
  const [code = '', names = ''] = line.split(': ');
  const [firstNames = '', ...otherNames] = names.split(' | ');
  const [name = '', displayName = name] = firstNames.split(' = ');
  const asciiName = removeDiacritics(name);
  return {
    code,
    name,
    displayName,
    otherNames: asciiName === name ? otherNames : [...otherNames, asciiName],
  };
}

const provinces = new Map(
  Object.entries(PROVINCES).map(([country, lines]) => [country, lines.trim().split('\n').map(parseProvince)]),
);

/** Returns a country's provinces in the commerce platform's order. */
export const getProvinces = (countryCode: string | null | undefined): readonly Province[] =>
  provinces.get(countryCode ?? '') ?? [];
