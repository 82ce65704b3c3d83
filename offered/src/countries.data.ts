/** Countries whose addresses have no postal code. */
export const WITHOUT_POSTAL_CODE = `
  AE AG AI AO AW BF BJ BO BS BZ CW DJ FJ GH HK JM ML MO MW PA QA SL SS TD TG TO TT TV UG VU YE ZW
`;

/** The label of the postal code by country; elsewhere it is "Postal code". */
export const POSTAL_CODE_LABELS: Record<string, string> = {
  AU: 'Postcode',
  GB: 'Postcode',
  IN: 'PIN code',
  MY: 'Postcode',
  US: 'ZIP code',
};

/** The label of the province by country; elsewhere it is "Region". */
export const SUBDIVISIONS: Record<string, string> = {
  AE: 'Emirate',
  AR: 'Province',
  AU: 'State/territory',
  BR: 'State',
  CA: 'Province',
  CN: 'Province',
  CO: 'Province',
  CR: 'Province',
  EG: 'Governorate',
  ES: 'Province',
  ID: 'Province',
  IE: 'County',
  IN: 'State',
  IT: 'Province',
  JP: 'Prefecture',
  KR: 'Province',
  MX: 'State',
  MY: 'State/territory',
  NG: 'State',
  RO: 'County',
  SV: 'Department',
  TH: 'Province',
  US: 'State',
  ZA: 'Province',
};

/** Countries whose checkout has a different placeholder than label for the province. */
export const ZONE_PLACEHOLDERS: Record<string, string> = { DZ: 'Province', SV: 'Region' };
