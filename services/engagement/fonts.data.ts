/** The fonts that feed texts are set in, beyond those the app ships with. */
export const fonts = [
  {
    name: 'Gelasio Medium',
    file: '@expo-google-fonts/gelasio/500Medium/Gelasio_500Medium.ttf',
    format: 'ttf',
  },
] as const;
