import { usStateNames } from '@/core/countries/usStateNames';

type USState = { name: string; abbreviation: string; territory: boolean; contiguous: boolean };

const TERRITORIES: Readonly<Record<string, string>> = {
  AS: 'American Samoa',
  FM: 'Federated States Of Micronesia',
  GU: 'Guam',
  MH: 'Marshall Islands',
  MP: 'Northern Mariana Islands',
  PW: 'Palau',
  PR: 'Puerto Rico',
  VI: 'Virgin Islands',
};

/** The states of the US, its capital and its territories, by name. */
export const usStates: readonly USState[] = Object.entries({ ...usStateNames, ...TERRITORIES })
  .map(([abbreviation, name]) => {
    const territory = abbreviation in TERRITORIES;
    return { name, abbreviation, territory, contiguous: !territory && !['AK', 'HI'].includes(abbreviation) };
  })
  .sort((first, second) => (first.name < second.name ? -1 : 1));
