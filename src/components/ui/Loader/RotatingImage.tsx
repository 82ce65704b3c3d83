import { InViewContext } from '@framework/ui-kit/state/InViewContext';
import { use } from 'react';
import { Image, type ImageSourcePropType } from 'react-native';
import { Rotating } from './Rotating';

const TURN_MS = 1000;

/** An image that turns clockwise, once a second, for as long as it can be seen. */
export const RotatingImage = ({ source }: { source: ImageSourcePropType }) => (
  <Rotating isRotating={use(InViewContext)} periodMs={TURN_MS}>
    <Image source={source} testID="spinner" />
  </Rotating>
);
