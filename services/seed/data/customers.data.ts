import type { programs, tiers } from './loyalty.data';

export type TierHandle = (typeof tiers)[number]['handle'];
type ProgramHandle = (typeof programs)[number]['handle'];

export type CustomerRow = {
  email: string;
  firstName: string;
  lastName: string;
  tags: readonly string[];
  tier: TierHandle;
  programs: readonly ProgramHandle[];
};

/** The customers that exist from the start. Anyone else who signs in becomes a new customer without a name. */
export const customerRows: readonly CustomerRow[] = [
  {
    email: 'june@corla.test',
    firstName: 'June',
    lastName: 'Okafor',
    tags: [
      'preferredapparelsize:M',
      'preferredpantssize:M',
      'preferredshoessize:9',
      'll-archive-access',
      'spring-preview',
    ],
    tier: 'tier__ember',
    programs: ['special_program__friends_and_family'],
  },
  {
    email: 'theo@corla.test',
    firstName: 'Theo',
    lastName: 'Lindqvist',
    tags: ['preferredapparelsize:L', 'preferredpantssize:L', 'preferredshoessize:10.5'],
    tier: 'tier__linen',
    programs: [],
  },
  {
    email: 'aiko@corla.test',
    firstName: 'Aiko',
    lastName: 'Mori',
    tags: ['preferredapparelsize:S', 'preferredpantssize:S', 'preferredshoessize:6'],
    tier: 'tier__indigo',
    programs: ['special_program__students'],
  },
  {
    email: 'sam@corla.test',
    firstName: 'Sam',
    lastName: 'Reyes',
    tags: ['spring-preview', 'spring-preview__purchased'],
    tier: 'tier__black',
    programs: ['special_program__founders', 'special_program__friends_of_the_brand'],
  },
  // A new customer without a name.
  { email: 'new@corla.test', firstName: '', lastName: '', tags: [], tier: 'tier__linen', programs: [] },
  // An employee of the retailer.
  {
    email: 'noor@corla.test',
    firstName: 'Noor',
    lastName: 'Haddad',
    tags: ['preferredapparelsize:M', 'preferredpantssize:S', 'preferredshoessize:7.5'],
    tier: 'tier__employee',
    programs: [],
  },
];
