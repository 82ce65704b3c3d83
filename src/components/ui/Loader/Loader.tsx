/*
 * Picks a spinner's image by its type, white unless told otherwise, and lets `RotatingImage` turn
 * it.
 */
import { memo } from 'react';
import type { ImageSourcePropType } from 'react-native';
import { assetsImages } from '@/theme/images/assetsImages';
import { RotatingImage } from './RotatingImage';
import { SpinnerType } from './SpinnerType';

type Props = {
  typeSpinner?: SpinnerType;
  /** The image for the `custom` type, which renders nothing without it. */
  customIconSpinner?: ImageSourcePropType;
};

/**
 * The memo compares props shallowly, so a `customIconSpinner` object created anew in each render
 * of the parent renders this again too.
 */
export const Loader = memo(function Loader({ typeSpinner = SpinnerType.white, customIconSpinner }: Props) {
  // Built per render because the custom entry comes from a prop.
  const images = {
    [SpinnerType.white]: assetsImages.loaderWhite,
    [SpinnerType.black]: assetsImages.loaderBlack,
    [SpinnerType.custom]: customIconSpinner,
  };
  const source = images[typeSpinner];
  return source === undefined ? null : <RotatingImage source={source} />;
});
