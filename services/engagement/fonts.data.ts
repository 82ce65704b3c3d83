/** The fonts that feed texts are set in, beyond those the app ships with: Latin letters only, to load fast. */
export const fonts = [
  {
    name: 'Gelasio Medium',
    file: 'gelasio-medium.ttf',
    format: 'ttf',
  },
] as const;
