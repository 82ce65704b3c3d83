/* The font families, under the names by which they are installed. */

export const fontFamily = 'Work Sans';

export const fonts = {
  primary: 'Georgia',
  secondary: 'Proxima Nova',
  'secondary-bold': 'ProximaNovaBold',
  'secondary-regular': 'ProximaNova-Regular',
  'secondary-medium': 'ProximaNova-Medium',
  sfProDisplay: 'Work Sans',
} as const;
