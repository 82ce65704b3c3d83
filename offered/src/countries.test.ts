import { countryData } from '@/core/countries/countryData';
import { shopifyCountries } from './shopifyCountries';
import { usStates } from './usStates';

const getCountry = (name: string) => {
  const country = shopifyCountries[name];
  if (!country) throw new Error(`There is no ${name}.`);
  return country;
};

test('the fifty states of the US are separate from its territories', () => {
  const count = (test: (state: (typeof usStates)[number]) => boolean) => usStates.filter(test).length;
  expect([usStates.length, count((state) => state.territory), count((state) => state.contiguous)]).toEqual([
    59, 8, 49,
  ]);
  expect(usStates.find(({ abbreviation }) => abbreviation === 'DC')).toEqual({
    name: 'District Of Columbia',
    abbreviation: 'DC',
    territory: false,
    contiguous: true,
  });
});

test('every country and each of its provinces is listed once', () => {
  const names = Object.keys(shopifyCountries);
  expect(names).toEqual([...names].sort());
  const codes = Object.values(shopifyCountries).map(({ code }) => code);
  expect(new Set(codes).size).toBe(codes.length);
  // The missing countries are listed as states of the US.
  const missingCodes = [...countryData.keys()].filter((code) => !codes.includes(code));
  expect(missingCodes).toEqual(['AS', 'FM', 'GU', 'MH', 'MP', 'PR', 'PW', 'VI']);
  for (const { code, flag_path, provinces, province_codes } of Object.values(shopifyCountries)) {
    expect(flag_path).toMatch(new RegExp(`/flags/${code.toLowerCase()}-[0-9a-f]{64}\\.svg$`));
    expect(Object.keys(province_codes)).toEqual(provinces ?? []);
    expect(new Set(Object.values(province_codes)).size).toBe(provinces?.length ?? 0);
  }
});

test('each country has the same number of provinces as on the commerce platform', () => {
  const counts = Object.values(shopifyCountries)
    .filter(({ provinces }) => provinces)
    .map(({ code, provinces, label }) => [code, `${provinces?.length} ${label}`]);
  expect(Object.fromEntries(counts)).toMatchObject({
    AR: '24 Province',
    AU: '8 State/territory',
    BR: '27 State',
    CA: '13 Province',
    CL: '16 Region',
    CN: '31 Province',
    CO: '33 Province',
    CR: '7 Province',
    EG: '29 Governorate',
    GB: '5 Region',
    GT: '22 Region',
    JP: '47 Prefecture',
    PE: '26 Region',
    PH: '82 Region',
    PT: '20 Region',
    RO: '42 County',
    RU: '82 Region',
    SV: '14 Department',
    US: '62 State',
  });
});

test('a country without provinces has all other fields', () => {
  expect(getCountry('Afghanistan')).toEqual({
    code: 'AF',
    flag_path: expect.any(String),
    label: null,
    zip_label: 'Postal code',
    zip_placeholder: 'Postal code',
    zip_required: false,
    address_format: 'n_a_a_c_cp',
    province_label: 'Region',
    provinces: null,
    province_labels: null,
    province_codes: {},
    province_alternate_names: {},
    checkout_zip_label: 'Postal code',
    checkout_zip_placeholder: 'Postal code',
    checkout_zone_label: 'Region',
    checkout_zone_placeholder: 'Region',
  });
});

test('provinces have their usual names', () => {
  const canada = getCountry('Canada');
  expect(canada.province_codes).toMatchObject({ Alberta: 'AB', Quebec: 'QC' });
  expect(Object.entries(canada.province_alternate_names).filter(([, names]) => names)).toEqual([
    ['Newfoundland and Labrador', ['Newfoundland']],
    ['Quebec', ['Québec']],
  ]);
  expect(getCountry('China').province_alternate_names.Beijing).toEqual(['北京']);
  expect(getCountry('China').province_labels?.Xizang).toBe('Tibet');
  expect(getCountry('Russia').province_labels?.['Republic of Adygeya']).toBe('Adygea');
  expect(getCountry('Romania').province_alternate_names.Argeș).toEqual(['Arge?', 'Arges']);
  expect(getCountry('Mexico').province_codes['Quintana Roo']).toBe('Q ROO');
  const japanese = Object.values(getCountry('Japan').province_alternate_names).map((names) => names?.[0]);
  expect(japanese.filter((name) => name && /^[\u3400-\u9fff]+$/.test(name))).toHaveLength(47);
});
