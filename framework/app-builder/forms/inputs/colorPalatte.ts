/** The colors of text fields and radio buttons on published pages. */
export const colorPalatte = {
  black: '#000',
  white: '#fff',
  borderColorPrimary: '#333132',
  selectedValueColorSecondary: '#6D6F73',
};
