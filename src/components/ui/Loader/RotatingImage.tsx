import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { use } from 'react';
import { Image, type ImageSourcePropType } from 'react-native';
import { Rotating } from './Rotating';

const TURN_MS = 1000;

/** An image that rotates clockwise, once a second, while it is visible. */
export const RotatingImage = ({ source }: { source: ImageSourcePropType }) => (
  <Rotating isRotating={use(InViewContext)} periodMs={TURN_MS}>
    <Image source={source} testID="spinner" />
  </Rotating>
);
