import { countryData } from '@/core/countries/countryData';

/** The code of a country that exists; an empty text for any other. */
export const validateCountry = (code: string): string => (countryData.has(code) ? code : '');
