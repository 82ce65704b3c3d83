/** Shoppers that are known from the start. Anybody else who signs in becomes one, without a name. */
export const customerRows = [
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
  },
  {
    email: 'theo@corla.test',
    firstName: 'Theo',
    lastName: 'Lindqvist',
    tags: ['preferredapparelsize:L', 'preferredpantssize:L', 'preferredshoessize:10.5'],
  },
  {
    email: 'aiko@corla.test',
    firstName: 'Aiko',
    lastName: 'Mori',
    tags: ['preferredapparelsize:S', 'preferredpantssize:S', 'preferredshoessize:6'],
  },
  {
    email: 'sam@corla.test',
    firstName: 'Sam',
    lastName: 'Reyes',
    tags: ['spring-preview', 'spring-preview__purchased'],
  },
  // Signed up and never said who they are.
  { email: 'new@corla.test', firstName: '', lastName: '', tags: [] },
] as const;
