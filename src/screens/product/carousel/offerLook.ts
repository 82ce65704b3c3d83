/** How the rows of products under the bag look. */
export const offerLook = {
  buttonWidth: 236,
  hasBottomButton: true,
  hasSelectedColor: true,
  imageHeight: 236,
  imageListWrapperPadding: 20,
  imageWidth: 236,
  noTopBorder: true,
  spaceBetweenImages: 15,
};
