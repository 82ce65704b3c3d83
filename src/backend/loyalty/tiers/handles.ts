/** The shop's handles of the tiers. Three of them are reached by points, the others are assigned. */
export const tierHandles = {
  linen: 'tier__linen',
  indigo: 'tier__indigo',
  ember: 'tier__ember',
  black: 'tier__black',
  employee: 'tier__employee',
} as const;
