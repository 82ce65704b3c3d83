/** The shop's handles of the tiers. Three of them are reached by points, the others are assigned. */
export const tierHandles = {
  linen: 'tier__linen',
  indigo: 'tier__indigo',
  ember: 'tier__ember',
  black: 'tier__black',
  employee: 'tier__employee',
} as const;

export const specialProgramHandles = {
  friends_and_family: 'special_program__friends_and_family',
  friends_of_the_brand: 'special_program__friends_of_the_brand',
  founders: 'special_program__founders',
  students: 'special_program__students',
} as const;
