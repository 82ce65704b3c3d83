/** The families under which the app's fonts are installed, exactly as written. */

export const fontFamily = 'Work Sans';

export const fonts = {
  primary: 'Georgia',
  secondary: 'Proxima Nova',
  'secondary-bold': 'ProximaNovaBold',
  'secondary-regular': 'ProximaNova-Regular',
  'secondary-medium': 'ProximaNova-Medium',
  sfProDisplay: 'Work Sans',
} as const;

export const TEXT_VARIABLES = { expDate: 'expDate', phoneNumber: 'phoneNumber', cvv: 'cvv' } as const;
