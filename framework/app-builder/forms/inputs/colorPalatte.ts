/** The palette of text fields and radio buttons on published pages. */
export const colorPalatte = {
  black: '#000',
  white: '#fff',
  borderColorPrimary: '#333132',
  borderColorSecondary: '#565555',
  borderColorTertiary: '#555',
  borderColorFour: '#434343',
  borderBottomColorPrimary: '#aaa',
  borderBottomColorSecondary: '#ccc',
  borderBottomColorTertiary: '#DBDBDB',
  selectedValueColor: '#999',
  selectedValueColorSecondary: '#6D6F73',
  modalHeaderTextColor: '#111010',
  backgroundColorPrimary: '#041E3A',
  rowColor: '#eee',
};
