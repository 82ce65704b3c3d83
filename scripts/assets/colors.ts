/** The retailer's colors, for all generated images. */
export const colors = {
  ink: '#141414',
  graphite: '#333132',
  smoke: '#767474',
  stone: '#BDB8B0',
  sand: '#E7E2DA',
  paper: '#F6F4F0',
  white: '#FFFFFF',
  /** The only accent color. */
  ember: '#E4502E',
} as const;
