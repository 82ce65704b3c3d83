/** The countries that the EU store serves. */
export const supportedEUCountries: readonly string[] = [
  'AD AL AT BA BE BG BQ BY CH CW CY CZ DE DK EE ES FI FR GB GG GI GR HR HU IS',
  'IT JE LI LT LU LV MC MD ME MK MT NL NO PL PT RO RS RU SE SI SK SM TR UA VA',
].flatMap((codes) => codes.split(' '));
