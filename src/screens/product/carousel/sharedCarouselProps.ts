/** The style of the carousels with recommended and favorite products. */
export const sharedCarouselProps = {
  buttonWidth: 236,
  hasBottomButton: true,
  hasSelectedColor: true,
  imageHeight: 236,
  imageListWrapperPadding: 20,
  imageWidth: 236,
  noTopBorder: true,
  spaceBetweenImages: 15,
};
